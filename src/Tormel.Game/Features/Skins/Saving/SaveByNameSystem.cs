namespace Tormel.Game.Features.Skins.Saving;

/// <summary>Keeps a value of each entity that carries a component, under a name of its own.</summary>
sealed class SaveByNameSystem<T>(
    Contexts contexts,
    Matcher<GameEntity> component,
    PerName<T> saved,
    Func<GameEntity, string> name,
    Func<GameEntity, T> value
) : ReactiveSystem<GameEntity>(contexts.game, component.Added()), ITearDownSystem
{
    readonly Group<GameEntity> holders = contexts.game.GetGroup(component);

    protected override bool Filter(GameEntity entity) => holders.Contains(entity);

    protected override void Execute(List<GameEntity> entities)
    {
        foreach (var entity in entities)
            saved[name(entity)] = value(entity);
    }

    /// <summary>Writes what changed since the last frame.</summary>
    public void TearDown() => Execute();

    public override string ToString() => $"Save {saved.Key("")}";
}
