namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>Something that waits until nobody holds it back any more.</summary>
public interface IBlockableEvent
{
    /// <summary>One of those who could hold it back lets it go.</summary>
    void OnEventUnblocked();
}

/// <summary>Holds events back until something has happened.</summary>
public interface ITrackingEventBlocker
{
    /// <summary>Lets the event go at once, or keeps it.</summary>
    void TrySendBlockableEvent(IBlockableEvent blockableEvent);
}
