namespace Tormel.Game.App.Saves;

/// <summary>
/// Keeps a component and a saved value the same: loads the component when the game starts and writes the value
/// whenever the component changes.
/// </summary>
public sealed class SavedComponentSystem<TEntity, T>(
    Context<TEntity> context,
    Matcher<TEntity> component,
    Saved<T> saved,
    Func<TEntity, T> read,
    Action<T> load
) : ReactiveSystem<TEntity>(context, component.Added()), IInitializeSystem, ITearDownSystem
    where TEntity : Entity
{
    readonly Group<TEntity> holders = context.GetGroup(component);

    public void Initialize() => load(saved.Value);

    /// <summary>Writes what changed since the last frame.</summary>
    public void TearDown() => Execute();

    protected override bool Filter(TEntity entity) => holders.Contains(entity);

    protected override void Execute(List<TEntity> entities) => saved.Value = read(entities[^1]);

    public override string ToString() => $"Save {saved.Key}";
}
