using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Gives each tap to who takes it. It stands behind the systems that set the click, so it acts at once.</summary>
sealed class BlockClickedSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.ClickedBlock.Added()),
        ITearDownSystem
{
    /// <summary>The next game brings its own.</summary>
    public void TearDown() => TapRules.Forget();

    // The bot's click comes at the end of a frame, and is gone by now.
    protected override bool Filter(GameEntity entity) => entity.isEnabled;

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var block in entities)
            if (
                !TapRules.Take(block)
                && block is { hasMoveDirection: true, hasCustomMoveFunction: false }
                && block.moveDirection.Value != Vector3Int.Zero
            )
                Move(block);
    }

    static void Move(GameEntity block)
    {
        var direction = BlockService.GetWorldMoveDirection(block);
        if (BlockService.TryMove(block, direction, true))
            return;
        block.ReplaceInvalidMove(direction);
        if (block.isLockedBlock)
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
    }
}
