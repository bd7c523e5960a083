using Tormel.Entities;

namespace Tormel.Library.Entities;

/// <summary>Runs once when anything changed that its own trigger collects.</summary>
/// <remarks>The trigger is asked for before the constructor of the concrete class has run.</remarks>
public abstract class UnfilteredReactiveSystem<TEntity> : IReactiveSystem
    where TEntity : Entity
{
    readonly Reaction reaction;

    protected UnfilteredReactiveSystem(Context<TEntity> context) =>
        reaction = new(this, GetTrigger(context));

    protected abstract Collector<TEntity> GetTrigger(Context<TEntity> context);

    protected abstract void Trigger();

    public void Activate() => reaction.Activate();

    public void Deactivate() => reaction.Deactivate();

    public void Clear() => reaction.Clear();

    public void Execute() => reaction.Execute();

    public override string ToString() => $"UnfilteredReactiveSystem({GetType().Name})";

    sealed class Reaction(UnfilteredReactiveSystem<TEntity> system, Collector<TEntity> collector)
        : Tormel.Entities.UnfilteredReactiveSystem<TEntity>(collector)
    {
        protected override void Trigger() => system.Trigger();
    }
}
