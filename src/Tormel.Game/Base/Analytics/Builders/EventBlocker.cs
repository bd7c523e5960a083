namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>Keeps events in their order for as long as <see cref="IsBlocked"/> says.</summary>
public abstract class EventBlocker : ITrackingEventBlocker
{
    readonly List<IBlockableEvent> queuedEvents = [];

    public abstract bool IsBlocked { get; }

    public void TrySendBlockableEvent(IBlockableEvent blockableEvent)
    {
        if (IsBlocked)
            queuedEvents.Add(blockableEvent);
        else
            blockableEvent.OnEventUnblocked();
    }

    protected void Release()
    {
        if (IsBlocked)
            return;
        var waiting = queuedEvents.ToArray();
        queuedEvents.Clear();
        foreach (var blockableEvent in waiting)
            blockableEvent.OnEventUnblocked();
    }
}

/// <summary>Holds everything back while a player who was asked has refused.</summary>
public sealed class GdprTrackingEventBlocker : EventBlocker
{
    bool hasRefused;

    public override bool IsBlocked => hasRefused;

    public void SetGdprConsent(bool consent)
    {
        hasRefused = !consent;
        Release();
    }
}

/// <summary>Holds everything back until there is somebody to take it.</summary>
public sealed class SdkTrackingEventBlocker : EventBlocker
{
    bool isSdkInitialized;

    public override bool IsBlocked => !isSdkInitialized;

    public void OnSdkInitializationFinished()
    {
        isSdkInitialized = true;
        Release();
    }
}
