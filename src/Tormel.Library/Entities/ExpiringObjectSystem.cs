using Tormel.Entities;

namespace Tormel.Library.Entities;

/// <summary>
/// Takes away what waits for the player only for a while:
/// <c>new ExpiringObjectSystem&lt;BrisquellEntity&gt;(dupes, static dupe => dupe.dupe.ExpirationTime, now, Vanish)</c>.
/// </summary>
[SuppressMessage("Systems", "SYSTEM001", Justification = "For the objects of the builder.")]
public sealed class ExpiringObjectSystem<TEntity>(
    Group<TEntity> waiting,
    Func<TEntity, long> endOf,
    Func<long> now,
    Action<TEntity> takeAway
) : IExecuteSystem
    where TEntity : Entity
{
    public void Execute()
    {
        if (waiting.Count == 0)
            return;
        var time = now();
        foreach (var entity in waiting.GetEntities())
            if (endOf(entity) <= time)
                takeAway(entity);
    }
}
