/*
 * Builds attribution events and hands them on. AdjustTrackingService takes a builder from its
 * pool, chained calls fill it, and Send delivers it once each blocker has let it pass. Delivery
 * makes an AdjustEvent and gives it to CorvaneAdjust, which logs the token and then calls the
 * listeners. After that the builder is reset and returns to the pool, so nobody may keep using it
 * after Send.
 */
namespace Tormel.Game.Base.Analytics.Builders;

/// <summary>An event for those who want to know which campaigns bring players. Only the local event log hears of it.</summary>
/// <param name="Token">Its name there.</param>
public sealed record AdjustEvent(
    string Token,
    IReadOnlyDictionary<string, string> CallbackParameters,
    IReadOnlyDictionary<string, string> PartnerParameters,
    string CallbackId = "",
    string TransactionId = "",
    double? Revenue = null,
    string Currency = ""
);

/// <summary>The one way for such events.</summary>
public static class CorvaneAdjust
{
    static CorvaneAdjust() => Statics.OnReset(static () => EventTracked = null);

    /// <summary>
    /// Shared by the events without values, for both sets of parameters, so it must stay empty.
    /// </summary>
    static readonly Dictionary<string, string> empty = [];

    public static event Action<AdjustEvent>? EventTracked;

    /// <summary>One without values. Without a name nobody wants to know.</summary>
    public static void TrackEvent(string token)
    {
        if (token.Length > 0)
            TrackEvent(new AdjustEvent(token, empty, empty));
    }

    /// <summary>
    /// The log gets the token alone; parameters, revenue and ids reach only the listeners of
    /// EventTracked.
    /// </summary>
    public static void TrackEvent(AdjustEvent adjustEvent)
    {
        Tracking.Instance.Track("attribution", ("token", adjustEvent.Token));
        EventTracked?.Invoke(adjustEvent);
    }
}

/// <inheritdoc cref="AdjustEvent"/>
public sealed class AdjustEventBuilder : EventBuilderBase<AdjustEventBuilder>
{
    /// <summary>
    /// Not readonly, because the event receives these very dictionaries. A reset puts new ones in
    /// their place; clearing them would empty an event that a listener still holds.
    /// </summary>
    Dictionary<string, string> parameters = [];
    Dictionary<string, string> partnerParameters = [];
    string transactionId = "";
    string callbackId = "";
    (double Amount, string Currency)? revenue;

    public AdjustEventBuilder AddParameter(string key, string value) =>
        With(() => parameters[key] = value);

    public AdjustEventBuilder RemoveParameter(string key) => With(() => parameters.Remove(key));

    public AdjustEventBuilder AddPartnerParameter(string key, string value) =>
        With(() => partnerParameters[key] = value);

    public AdjustEventBuilder RemovePartnerParameter(string key) =>
        With(() => partnerParameters.Remove(key));

    public AdjustEventBuilder SetRevenue(double amount, string currency) =>
        With(() => revenue = (amount, currency));

    public AdjustEventBuilder SetTransactionId(string id) => With(() => transactionId = id);

    public AdjustEventBuilder SetCallbackId(string id) => With(() => callbackId = id);

    public override string ToString() =>
        $"{EventName} {string.Join(' ', parameters.Concat(partnerParameters))}";

    /// <summary>
    /// Without SetRevenue the event has a null Revenue and an empty Currency, which differs from a
    /// revenue of 0.
    /// </summary>
    protected override void Deliver() =>
        CorvaneAdjust.TrackEvent(
            new AdjustEvent(
                EventName,
                parameters,
                partnerParameters,
                callbackId,
                transactionId,
                revenue?.Amount,
                revenue?.Currency ?? ""
            )
        );

    /// <summary>Whoever got the event keeps its values.</summary>
    protected override void ResetBuilder()
    {
        base.ResetBuilder();
        (parameters, partnerParameters) = ([], []);
        (transactionId, callbackId, revenue) = ("", "", null);
    }

    /// <summary>
    /// Runs the change at once, not at Send, and returns the builder so that calls can be chained.
    /// </summary>
    AdjustEventBuilder With(Action change)
    {
        change();
        return this;
    }
}

/// <summary>Hands out builders of such events.</summary>
public sealed class AdjustTrackingService(params IReadOnlyList<ITrackingEventBlocker> eventBlockers)
{
    readonly EventBuilderPool<AdjustEventBuilder> pool = new(static () => new(), eventBlockers);

    /// <summary>
    /// The name may be left empty here but must be set before delivery: validation otherwise logs
    /// an error and drops the event, unless it is suppressed.
    /// </summary>
    public AdjustEventBuilder EventBuilder(string eventName = "") =>
        pool.Get().SetEventName(eventName);
}
