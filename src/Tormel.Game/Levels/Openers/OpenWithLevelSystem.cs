namespace Tormel.Game.Levels.Openers;

/// <summary>Lets popups open as soon as the new level's blocks are there.</summary>
sealed class OpenWithLevelSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.StartLevel.Added()),
        ITearDownSystem
{
    /// <summary>Seconds after which a popup that was asked for is surely there.</summary>
    const float OpeningTime = 0.1f;

    protected override bool Filter(GameEntity entity) => LevelService.IsMainTrack;

    protected override void Execute(List<GameEntity> entities) => Open().FireAndForget();

    public void TearDown() => LevelOpeners.Clear();

    async Task Open()
    {
        var level = LevelService.Scope;
        // The blocks of the last level still count as complete in this step.
        await level.NextStep();
        await level.Until(CanOpen);
        var explained = false;
        foreach (var open in LevelOpeners.Explanations)
        {
            explained = true;
            open();
            await level.Delay(OpeningTime);
            await level.Until(CanOpen);
        }
        if (!explained)
            LevelOpeners.OpenOne();
    }

    /// <summary>Not while the player is in the builder, either.</summary>
    bool CanOpen() =>
        contexts.game.isAllFadeInComplete
        && !contexts.brisquell.isBrisquellGameActive
        && !ModalService.Instance.HasAnyModalUi;
}
