namespace Tormel.Game.Features.Progression.Goals;

/// <summary>Counts blocks that were clicked and are still in the pile, whether they slid first or not.</summary>
sealed class CountClashesSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.Move.Added(),
        GameMatcher.InvalidMove.Added()
    )
{
    // A move that wasn't possible is gone by now.
    protected override bool Filter(GameEntity entity) =>
        entity is { hasBlockVolume: true, isMovedOut: false };

    protected override void Execute(List<GameEntity> entities) =>
        GoalsService.Advance(GoalType.ClashBlocks, goal => goal.Count + entities.Count);
}
