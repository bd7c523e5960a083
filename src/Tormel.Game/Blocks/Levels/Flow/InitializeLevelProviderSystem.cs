namespace Tormel.Game.Blocks.Levels.Flow;

sealed class InitializeLevelProviderSystem(Contexts contexts)
    : ReactiveSystem<InputEntity>(contexts.input, InputMatcher.InitializeLevelProvider.Added()),
        IInitializeSystem,
        ITearDownSystem
{
    public void Initialize()
    {
        if (contexts.game.hasLevelProvider)
            contexts.game.levelProvider.Value.Initialize();
    }

    protected override bool Filter(InputEntity entity) => entity.isInitializeLevelProvider;

    protected override void Execute(List<InputEntity> entities) => Initialize();

    public void TearDown()
    {
        if (contexts.game.hasLevelProvider)
            contexts.game.levelProvider.Value.CleanUp();
    }
}
