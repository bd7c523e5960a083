namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>Takes over the level provider of the game that becomes active.</summary>
sealed class SwitchLevelProviderSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.ActiveGame.Added()),
        IInitializeSystem
{
    public void Initialize() => TakeOver();

    protected override bool Filter(AppEntity entity) => true;

    protected override void Execute(List<AppEntity> entities)
    {
        if (TakeOver())
            contexts.input.CreateEntity().isInitializeLevelProvider = true;
    }

    bool TakeOver()
    {
        if (contexts.app.activeGameEntity is not { hasGame: true } active)
            return false;
        contexts.game.ReplaceLevelProvider(((ILevelBasedGame)active.game.Game).LevelProvider);
        return true;
    }
}
