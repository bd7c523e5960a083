namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>Hands out builders, and says who may hold their events back.</summary>
public sealed class EventBuilderPool<T>(
    Func<T> make,
    IReadOnlyList<ITrackingEventBlocker> eventBlockers
) : ObjectPool<T>(make)
    where T : EventBuilderBase<T>
{
    public IReadOnlyList<ITrackingEventBlocker> EventBlockers => eventBlockers;

    public override T Get()
    {
        var builder = base.Get();
        builder.Begin(this);
        return builder;
    }
}
