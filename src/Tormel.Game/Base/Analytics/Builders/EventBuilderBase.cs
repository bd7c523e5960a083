namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>
/// Collects an event piece by piece. It is delivered once nobody holds it back any more, and then serves the next one.
/// </summary>
public abstract class EventBuilderBase<T> : IBlockableEvent
    where T : EventBuilderBase<T>
{
    readonly List<Action<T>> onSend = [];
    readonly List<Action<T>> onComplete = [];
    EventBuilderPool<T>? pool;
    int unblockedEventBlockers;
    string logMessage = "";
    bool isVerboseLoggingEnabled;
    bool isBuilderValidationSuppressed;

    protected string EventName { get; private set; } = "";

    T Self => (T)this;

    public T SetEventName(string eventName)
    {
        EventName = eventName;
        return Self;
    }

    /// <summary>A line for the log once it is delivered.</summary>
    public T SetLogMessage(string message)
    {
        logMessage = message;
        return Self;
    }

    /// <summary>Writes all that it holds instead of that line.</summary>
    public T EnableVerboseLogging(bool enabled)
    {
        isVerboseLoggingEnabled = enabled;
        return Self;
    }

    public T AddOnSend(Action<T> call)
    {
        onSend.Add(call);
        return Self;
    }

    /// <summary>Called only when it was delivered.</summary>
    public T AddOnComplete(Action<T> call)
    {
        onComplete.Add(call);
        return Self;
    }

    /// <summary>Delivers it even if something is missing.</summary>
    public void SuppressBuilderValidation(bool willSuppress) =>
        isBuilderValidationSuppressed = willSuppress;

    public void Send()
    {
        if (pool is not { } from)
            throw new InvalidOperationException("It was sent already: ask for a new one.");
        if (from.EventBlockers.Count == 0)
            Deliver(from);
        foreach (var blocker in from.EventBlockers)
            blocker.TrySendBlockableEvent(this);
    }

    public void OnEventUnblocked()
    {
        if (pool is { } from && ++unblockedEventBlockers == from.EventBlockers.Count)
            Deliver(from);
    }

    internal void Begin(EventBuilderPool<T> from)
    {
        pool = from;
        InitializeBuilder();
    }

    protected virtual void InitializeBuilder() { }

    /// <summary>False, and a line in the log, when it can't be delivered as it is.</summary>
    protected virtual bool ValidateBuilder()
    {
        if (EventName.Length > 0)
            return true;
        Log.Error("Event Builder Validation Failed. Reason: EventName was not set.");
        return false;
    }

    protected abstract void Deliver();

    protected virtual void ResetBuilder()
    {
        (EventName, logMessage, unblockedEventBlockers) = ("", "", 0);
        isVerboseLoggingEnabled = isBuilderValidationSuppressed = false;
        onSend.Clear();
        onComplete.Clear();
    }

    void Deliver(EventBuilderPool<T> from)
    {
        try
        {
            onSend.ForEach(call => call(Self));
            if (!isBuilderValidationSuppressed && !ValidateBuilder())
                return;
            Deliver();
            if (isVerboseLoggingEnabled || logMessage.Length > 0)
                Log.Info(isVerboseLoggingEnabled ? $"{this}" : logMessage);
            onComplete.ForEach(call => call(Self));
        }
        finally
        {
            ResetBuilder();
            pool = null;
            from.Push(Self);
        }
    }
}
