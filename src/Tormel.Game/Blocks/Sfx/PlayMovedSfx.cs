using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Sfx;

/// <summary>
/// A good tap is one note higher than the last. After a tap on a block that something holds back the scale begins anew;
/// what such a block sounds like is told by what it hits.
/// </summary>
public sealed class PlayMovedSfx(Contexts contexts, TormelSound moved)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ClickedBlock.Added())
{
    /// <summary>Only a mode knows whether a tap on its own kind of block was right.</summary>
    protected override bool Filter(GameEntity entity) =>
        entity is { isClickedBlock: true, hasCustomMoveFunction: false };

    protected override void Execute(List<GameEntity> entities)
    {
        if (
            entities.Exists(static block => !block.hasMoveDirection || BlockService.CanLeave(block))
        )
            moved.Play(contexts.audio);
        else
            moved.Reset();
    }
}
