/*
 * Checks the event builders from the first call to what finally leaves. The class is itself the
 * proxy given to the Firebase service, and writes each event or property as one line into a list
 * that the tests compare. Blockers passed to the service hold those lines back until all of them
 * open. The last test follows the Adjust builder instead, which reports through a static event.
 */
using Tormel.Engine;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Analytics.Builders;
using Xunit;

namespace Tormel.Tests.Services.Analytics;

public sealed class EventBuilderTests : IDisposable, IFirebaseAnalyticsProxy
{
    readonly Host host = GameHost.Start();
    readonly List<string> told = [];

    public void Dispose() => host.Dispose();

    /// <summary>
    /// Parameters are joined in the order they arrive, so the expected lines fix that order too.
    /// </summary>
    void IFirebaseAnalyticsProxy.LogEvent(
        string name,
        IReadOnlyList<CorvaneParameter> parameters
    ) => told.Add($"{name} {string.Join(' ', parameters)}");

    void IFirebaseAnalyticsProxy.SetUserProperty(string name, string value) =>
        told.Add($"{name}={value}");

    [Fact]
    public void Events_wait_in_order_until_nobody_holds_them_back()
    {
        var consent = new GdprTrackingEventBlocker();
        var start = new SdkTrackingEventBlocker();
        var tracking = new FirebaseTrackingService(this, consent, start);
        tracking
            .EventBuilder("first")
            .SetVersion(2)
            .AddParameter(("a", 1))
            .AddParameter(("a", 5))
            .Send();
        tracking.SetFirebaseUserProperty("tier", "3");
        Assert.Empty(told);
        start.OnSdkInitializationFinished();
        Assert.Equal(["first event_index=0 version=2 a=5", "tier=3"], told);

        // Consent can be withdrawn after the queue has drained. "second" then waits, leaving the
        // count at 2, until consent returns.
        consent.SetGdprConsent(false);
        tracking.EventBuilder("second").Send();
        Assert.Equal(2, told.Count);
        consent.SetGdprConsent(true);
        Assert.Equal("second event_index=1", told[^1]);
    }

    [Fact]
    public void Where_nobody_holds_anything_back_a_property_is_set_at_once()
    {
        new FirebaseTrackingService(this).SetFirebaseUserProperty("tier", "3");
        Assert.Equal(["tier=3"], told);
    }

    [Fact]
    public void A_builder_keeps_nothing_of_the_event_before()
    {
        var tracking = new FirebaseTrackingService(this);
        var complete = 0;
        var builder = tracking.EventBuilder("first").AddOnComplete(_ => complete++);
        builder.SuppressBuilderValidation(true);
        builder.Send();
        // A send uses up the event, so the builder throws until the service hands it out again. It
        // is the same object each time, which is why leftovers would matter.
        Assert.Throws<InvalidOperationException>(builder.Send);

        Assert.Same(builder, tracking.EventBuilder());
        builder.Send();
        tracking.EventBuilder("general").SetIsGeneric(true).AddParameter(("a", "x")).Send();
        // A generic event needs its key and step to come through; the one above without them
        // leaves no line. Its parameters are renamed by position, so a and b become arg0 and arg1.
        // The index jumps from 0 to 3 because numbers are also used up by attempts that never
        // reach the proxy.
        tracking
            .EventBuilder("general")
            .SetIsGeneric(true)
            .SetKey("k")
            .SetStep("s")
            .AddParameter(("a", "x"))
            .AddParameter(("b", 2))
            .Send();
        Assert.Equal(
            ["first event_index=0", "general event_index=3 key=k step=s arg0=x arg1=2"],
            told
        );
        // The callback belonged to "first" alone; later sends through the same builder must not
        // run it again.
        Assert.Equal(1, complete);
    }

    [Fact]
    public void An_event_about_campaigns_keeps_all_its_values()
    {
        AdjustEvent? heard = null;
        CorvaneAdjust.EventTracked += tracked => heard = tracked;
        new AdjustTrackingService()
            .EventBuilder("token")
            .AddParameter("a", "1")
            .AddPartnerParameter("b", "2")
            .SetCallbackId("c")
            .SetTransactionId("t")
            .SetRevenue(2.5, "EUR")
            .Send();
        // Both kinds of parameter are kept in separate maps. Send raises the event before it
        // returns, so the result can be read at once.
        Assert.Equal(("1", "2"), (heard!.CallbackParameters["a"], heard.PartnerParameters["b"]));
        Assert.Equal(
            ("c", "t", 2.5, "EUR"),
            (heard.CallbackId, heard.TransactionId, heard.Revenue, heard.Currency)
        );
    }
}
