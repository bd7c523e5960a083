using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Moves the clicked block. It stands before the systems that set the click, so it acts one frame later.</summary>
sealed class BlockClickedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ClickedBlock.Added())
{
    protected override bool Filter(GameEntity entity) =>
        entity is { isEnabled: true, hasMoveDirection: true, hasCustomMoveFunction: false }
        // The press is for the tool in the player's hand.
        && !contexts.game.hasPlaceablePowerUpRequest
        && entity.moveDirection.Value != Vector3Int.Zero;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
        {
            var direction = BlockService.GetWorldMoveDirection(block);
            if (BlockService.TryMove(block, direction, true))
                continue;
            block.ReplaceInvalidMove(direction);
            if (block.isLockedBlock)
                TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        }
    }
}
