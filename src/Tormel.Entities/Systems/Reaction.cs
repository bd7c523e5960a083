namespace Tormel.Entities;

/// <summary>A reactive system for a rule that fits into a method.</summary>
public sealed class Reaction<TEntity>(
    Context<TEntity> context,
    Action<List<TEntity>> react,
    params ReadOnlySpan<Trigger<TEntity>> triggers
) : ReactiveSystem<TEntity>(context, triggers)
    where TEntity : Entity
{
    protected override void Execute(List<TEntity> entities) => react(entities);

    public override string ToString() => $"{react.Method.DeclaringType?.Name}.{react.Method.Name}";
}

public static class ReactionExtensions
{
    /// <summary>
    /// For a feature's list: <c>Add(game.On(GameMatcher.MovedOut.Added(), Thaw))</c>. It hears of entities for which the
    /// change still holds.
    /// </summary>
    public static Reaction<TEntity> On<TEntity>(
        this Context<TEntity> context,
        Trigger<TEntity> trigger,
        Action<List<TEntity>> react
    )
        where TEntity : Entity => new(context, react, trigger);

    /// <summary>The same for either of two changes. An entity with both is heard of once.</summary>
    public static Reaction<TEntity> On<TEntity>(
        this Context<TEntity> context,
        Trigger<TEntity> trigger,
        Trigger<TEntity> other,
        Action<List<TEntity>> react
    )
        where TEntity : Entity => new(context, react, trigger, other);
}
