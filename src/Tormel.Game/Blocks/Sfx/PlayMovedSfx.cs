using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Sfx;

/// <summary>
/// A good tap is one note higher than the last. After a bad one the scale begins anew. A block that something holds back
/// sounds like what it hits, one that should have stayed like a knock.
/// </summary>
public sealed class PlayMovedSfx(Contexts contexts, TormelSound moved, TormelSound bump)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ClickedBlock.Added())
{
    /// <summary>Only a mode knows whether a tap on its own kind of block was right.</summary>
    protected override bool Filter(GameEntity entity) =>
        entity is { isClickedBlock: true, hasCustomMoveFunction: false };

    protected override void Execute(List<GameEntity> entities)
    {
        if (entities.Exists(static block => block.isWrongTap))
        {
            entities.ForEach(static block => block.isWrongTap = false);
            moved.Reset();
            bump.Play(contexts.audio);
        }
        else if (
            entities.Exists(static block => !block.hasMoveDirection || BlockService.CanLeave(block))
        )
            moved.Play(contexts.audio);
        else
            moved.Reset();
    }
}
