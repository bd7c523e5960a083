namespace Tormel.Game.Levels.Hints;

sealed class LevelHintUserDataSystem(Contexts contexts)
    : ReactiveSystem<GameEntity>(contexts.game, GameMatcher.LevelHint.AddedOrRemoved()),
        IInitializeSystem,
        ITearDownSystem
{
    static readonly Saved<int> saved = new("Game.Level.Hint", 0);

    public void Initialize()
    {
        if (saved.Exists)
            contexts.game.ReplaceLevelHint(saved.Value);
    }

    public void TearDown() => Execute();

    protected override bool Filter(GameEntity entity) => true;

    protected override void Execute(List<GameEntity> entities)
    {
        if (contexts.game.hasLevelHint)
            saved.Value = contexts.game.levelHint.Value;
        else
            saved.Delete();
    }
}
