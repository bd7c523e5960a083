/*
 * Checks which popups the queue holds back, depending on their place in its list and on two
 * switches. Each test writes the queue's tuning into a private copy, opens popups by name and
 * looks at hasView to tell whether one has really opened. The fixture's host doesn't run this
 * queue here, so Step executes it by hand before each step of the host.
 */
using Tormel.Game.Base.Ui.PopupQueue;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public sealed class PopupQueueTests : UiFixture
{
    /// <summary>
    /// First and Second stand in the tuned list in this order, the more important one first.
    /// Unlisted is missing from it and ranks below both.
    /// </summary>
    const string First = "NoInternetPopup";
    const string Second = "ReachabilityPopup";
    const string Unlisted = "BlockedRegionPopup";

    readonly TempFolder folder;
    readonly PopupQueueFeature queue;

    /// <summary>
    /// The copy must exist before the base class starts the host on it, hence the detour over a
    /// second constructor.
    /// </summary>
    public PopupQueueTests()
        : this(GameHost.CopyTuning()) { }

    PopupQueueTests(TempFolder folder)
        : base(folder.Path)
    {
        this.folder = folder;
        queue = new(Contexts);
    }

    public override void Dispose()
    {
        // The host is ended before the folder that it was started on is deleted.
        base.Dispose();
        folder.Dispose();
    }

    /// <summary>
    /// The next popup waits if the open one ranks higher, or in any case if waitsForAll is set.
    /// Second before First therefore waits only in the third case.
    /// </summary>
    [Theory]
    [InlineData(First, Second, false, true)]
    [InlineData(Second, First, false, false)]
    [InlineData(Second, First, true, true)]
    [InlineData(First, Unlisted, false, true)]
    [InlineData(Unlisted, First, false, false)]
    public void A_popup_waits_for_a_more_important_one(
        string open,
        string next,
        bool waitsForAll,
        bool waits
    )
    {
        Tune(enabled: true, waitsForAll);
        var lower = Open(open);
        var upper = Open(next);
        Assert.Equal((true, !waits), (lower.hasView, upper.hasView));
        Assert.Equal(!waits, upper.isTopModal);

        lower.isDestroyed = true;
        // Two steps are needed: the queue runs before the host, so it can notice only in the
        // second that the first has closed the popup.
        Step();
        Step();
        Assert.True(upper.hasView && upper.isTopModal);
    }

    [Fact]
    public void The_most_important_of_those_that_wait_comes_first()
    {
        Tune(enabled: true, waitsForAll: true);
        var open = Open(Unlisted);
        var second = Open(Second);
        // Opened last but listed first, so it must overtake Second, which has waited longer.
        var first = Open(First);
        open.isDestroyed = true;
        Step();
        Step();
        Assert.Equal((true, false), (first.hasView, second.hasView));
    }

    [Fact]
    public void Switched_off_it_holds_nobody_back()
    {
        Tune(enabled: false, waitsForAll: true);
        Open(First);
        Assert.True(Open(Second).hasView);
    }

    /// <summary>
    /// Replaces the whole file and must be called before the popups are opened. The switches are
    /// written out by hand because a C# bool would print as "True", which isn't valid JSON.
    /// </summary>
    void Tune(bool enabled, bool waitsForAll) =>
        File.WriteAllText(
            folder.File("tuning/popup-queue.json"),
            $$"""
            {
              "Enabled": {{(enabled ? "true" : "false")}},
              "ForceEnqueueWhenAnotherPopupIsOpen": {{(waitsForAll ? "true" : "false")}},
              "Queue": ["{{First}}", "{{Second}}"]
            }
            """
        );

    /// <summary>
    /// Returns the entity after one step even if the queue holds it back; it then has no view yet.
    /// </summary>
    GameEntity Open(string popup)
    {
        var entity = Contexts.game.CreateAppPopup(popup);
        Step();
        return entity;
    }

    // A game that has the queue among its features runs it before popups are opened.
    void Step()
    {
        queue.Execute();
        Host.Step();
    }
}
