namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>
/// Ends the level when its end was asked for and no entity carries a blocker; otherwise tells the first blocker that
/// the player waits for it. Whoever is told may be told again, so it must not begin twice. The first cheers are not for this
/// one to give, but for <see cref="LevelCompleteRequestedSystem"/>.
/// </summary>
sealed class LevelCompleteRequestSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LevelCompleteRequested.AddedOrRemoved(),
        GameMatcher.LevelCompleteBlocker.AddedOrRemoved()
    )
{
    readonly Group<GameEntity> blockers = contexts.game.GetGroup(GameMatcher.LevelCompleteBlocker);

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        var game = contexts.game;
        if (game.blockingLevelCompleteEntity is { } waitedFor)
            waitedFor.isBlockingLevelComplete = false;
        if (game.isLevelComplete)
            game.isLevelCompleteRequested = false;
        if (!game.isLevelCompleteRequested)
            return;
        if (blockers.Count == 0)
            LevelService.Win();
        else
            blockers.First().isBlockingLevelComplete = true;
    }
}
