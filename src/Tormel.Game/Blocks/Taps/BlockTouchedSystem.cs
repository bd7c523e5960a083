using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Finds the block under a new touch.</summary>
sealed class BlockTouchedSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InputDown.Added())
{
    protected override bool Filter(InputEntity entity) => entity.hasInputDown;

    protected override void Execute(List<InputEntity> entities)
    {
        if (
            contexts.game.touchedBlockEntity != null
            || BlockInteraction.IsDisabled(contexts)
            || Host.Current.Interface.IsPointerOver
        )
            return;
        var point = entities[^1].inputDown.Value;
        if (BlockAt(point) is not { } block || LiesTooDeep(block))
            return;
        block.isTouchedBlock = true;
        contexts.game.ReplaceInitialPressedBlockScreenPosition(point);
        contexts.game.ReplaceInitialPressedBlockTime((float)Host.Current.Clock.Time);
    }

    /// <summary>Of the endless mode's layers only the upper ones can be reached.</summary>
    bool LiesTooDeep(GameEntity block) =>
        block.hasEndlessLayer
        && contexts.game.hasEndlessMaxLayer
        && block.endlessLayer.Value >= contexts.game.endlessMaxLayer.Value - 1;

    static GameEntity? BlockAt(Vector2 point)
    {
        var scene = Host.Current.Scene;
        return
            scene.MainCamera is { } camera
            && scene.Colliders.Ray(camera.ScreenPointToRay(point), out var hit)
            ? hit.Node.GetInParents<BlockView>()?.LinkedEntity
            : null;
    }
}
