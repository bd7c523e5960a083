/*
 * Drives popups and full screens in a running host and checks what becomes of them. Each test
 * opens modals through Stage or the game context, lets the host run so that systems and animations
 * can act, sends keys or pointer events, and then reads flags on the entities or the state of
 * their views. Input takes effect only in a later step, so PressEscape and Click run the host
 * themselves before they return.
 */
using System.Numerics;
using Tormel.Engine.Input;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Modals;
using Tormel.Game.Base.Ui.Popups;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.MainTrack.Ending;
using Tormel.Scenes;
using Xunit;

namespace Tormel.Tests.Ui;

public class PopupTests : UiFixture
{
    /// <summary>
    /// Half of the width of 1080 by which the drag test divides. The button of DeafPopup has to lie
    /// under this point, or the clicks miss it.
    /// </summary>
    static readonly Vector2 middle = new(540, 960);

    /// <summary>
    /// The popup takes the key for itself, and so does a running wait. The last press closes the
    /// screen, which shows that it was listening all along and that the earlier presses were really
    /// held back.
    /// </summary>
    [Fact]
    public void A_popup_without_a_back_button_swallows_the_back_key()
    {
        var screen = Stage.Open<PlainScreen>(ModalCategory.Screen);
        Host.Run(1);
        var popup = Stage.Open<DeafPopup>();
        Host.Run(1);

        PressEscape();
        Assert.True(popup.isEnabled && screen.isEnabled);
        ((ModalUiPopup)popup.view.Value).Close();
        Host.Run(1);
        Contexts.app.isAsyncLoading = true;
        Host.Run(1);
        PressEscape();
        Assert.True(screen.isEnabled);
        Contexts.app.isAsyncLoading = false;
        Host.Run(1);
        PressEscape();
        Assert.False(screen.isEnabled);
        Host.Run(1);
        // A modal that has closed must take its back action with it, or a later key press would
        // reach something that is gone.
        Assert.Empty(Contexts.app.goBackActions.Value);
    }

    [Fact]
    public void Escape_closes_what_lies_on_top_also_when_it_was_covered_before_it_was_seen()
    {
        var screen = Stage.Open<PlainScreen>(ModalCategory.Screen);
        Host.Run(1);
        // Both open without a step between them, so the lower one is covered before it has had a
        // single frame. Two presses must then close the upper and the lower popup and leave the
        // screen.
        var lower = Contexts.game.Open<RestartPopup>();
        var upper = Contexts.game.Open<RestartPopup>();
        Host.Run(1);
        PressEscape();
        Host.Run(1);
        PressEscape();
        Host.Run(1);
        Assert.Equal((true, false, false), (screen.isEnabled, lower.isEnabled, upper.isEnabled));
    }

    [Fact]
    public void A_button_works_only_while_its_popup_is_fully_there()
    {
        var popup = (DeafPopup)Stage.Open<DeafPopup>().view.Value;
        // At 0.1 the popup is still on its way in and the click must be lost. After 0.5 more the
        // same click counts.
        Host.Run(0.1);
        Click(middle);
        Assert.Equal(0, popup.Clicks);
        Host.Run(0.5);
        Click(middle);
        Assert.Equal(1, popup.Clicks);
        popup.Close();
        // One step after Close the popup is still on its way out, and a click on it must no longer
        // count.
        Host.Step();
        Click(middle);
        Host.Run(1);
        Assert.Equal(1, popup.Clicks);
        Assert.False(popup.IsAlive);
    }

    [Fact]
    public void A_view_that_was_destroyed_in_its_pool_isnt_used_again()
    {
        var first = Contexts.game.Open<RestartPopup>(isPooled: true);
        Host.Run(1);
        // Fetched while the entity still has its view, because the test needs the node after the
        // entity has gone.
        var node = first.view.Value.Node;
        first.isDestroyed = true;
        Host.Run(1);
        // The view now waits in the pool with a dead node. The next pooled popup must get a living
        // one instead of this.
        node.Destroy();
        var second = Contexts.game.Open<RestartPopup>(isPooled: true);
        Host.Run(1);
        Assert.True(second.view.Value.Node is { IsAlive: true, ActiveInHierarchy: true });
    }

    [Fact]
    public void The_blur_stands_behind_the_top_popup_and_leaves_with_the_last()
    {
        var a = Stage.Open<DeafPopup>();
        Host.Run(1);
        var b = Stage.Open<DeafPopup>();
        Host.Run(1);
        var canvas = Contexts.game.gameCanvasEntity!.view.Value.Node;
        // Children are compared in order: the blur moves to just before the top popup, so it
        // covers the first popup and not the second. When the second goes, it moves back behind
        // the first.
        Assert.Equal([a.view.Value.Node, Blur(), b.view.Value.Node], canvas.Children);
        b.isDestroyed = true;
        Host.Run(1);
        Assert.Equal([Blur(), a.view.Value.Node], canvas.Children);
        Assert.Equal(1, Blur().Alpha);
        a.isDestroyed = true;
        Host.Run(1);
        Assert.False(Blur().Active);

        // Looks the blur up anew at each call. Single also fails if there are none or two, so one
        // backdrop has to serve all popups and stay in the canvas when it is inactive.
        Backdrop Blur() => canvas.Children.OfType<Backdrop>().Single();
    }

    [Fact]
    public void A_screen_that_is_closed_while_it_is_dragged_just_goes()
    {
        var below = Stage.Open<PlainScreen>(ModalCategory.Screen);
        Host.Run(1);
        var screen = Stage.Open<PlainScreen>(ModalCategory.Screen);
        Host.Run(1);
        Host.Pointer.Press(new(100, 300));
        // Ten moves from 100 to 550. Escape comes in the third, at 200, so the other moves and the
        // release reach a screen that is already closing.
        for (var x = 100; x < 600; x += 50)
        {
            Host.Pointer.Move(new(x, 300));
            Host.Step();
            if (x == 200)
                PressEscape();
        }
        Host.Pointer.Release(new(600, 300));
        Host.Run(1);
        Assert.Empty(Errors);
        Assert.False(screen.isEnabled);
        // The drag had begun to shift the screen below. It must end in its resting place although
        // the drag was never finished.
        Assert.Equal(0, ((ModalUiScreen)below.view.Value).Shift);
    }

    /// <summary>
    /// Without a flick, half of the width decides: 540 / 1080 = 0.5 closes and 539 doesn't. A flick
    /// outweighs the distance: 800 is well past half but stays with -40, and 200 is far from it but
    /// goes with +40. The last row asks the same of the popup category.
    /// </summary>
    [Theory]
    [InlineData(540, 0, true)]
    [InlineData(539, 0, false)]
    [InlineData(800, -40, false)]
    [InlineData(200, 40, true)]
    [InlineData(200, 40, true, ModalCategory.Popup)]
    public void A_screen_can_be_dragged_away(
        float distance,
        float flick,
        bool closes,
        ModalCategory stack = ModalCategory.Screen
    )
    {
        var below = Stage.Open<PlainScreen>(stack);
        Host.Run(1);
        var screen = Stage.Open<PlainScreen>(stack);
        Host.Run(1);
        var start = new Vector2(100, 300);
        Host.Pointer.Press(start);
        Host.Step();
        Host.Pointer.Move(start + new Vector2(distance, 0));
        Host.Step();
        Host.Step();
        Assert.Equal(distance / 1080, ((ModalUiScreen)screen.view.Value).Shift, 3);
        // The screen below is seen beside the dragged one, so it has to be active as soon as the
        // drag begins.
        Assert.True(below.view.Value.Node.Active);
        // The flick is added only here, so it is the last movement before the pointer is let go.
        Host.Pointer.Release(start + new Vector2(distance + flick, 0));
        Host.Run(1);

        Assert.Equal(closes, !screen.isEnabled);
        Assert.Equal(closes, below.view.Value.Node.Active);
        // 0 is in place, and -1 is where a covered screen rests. A drag that is given up must put
        // the lower screen back there and make it inactive again.
        Assert.Equal(closes ? 0 : -1, ((ModalUiScreen)below.view.Value).Shift);
    }

    [Fact]
    public void A_thousand_popups_leave_nothing_behind()
    {
        // The log of events keeps the last thousand.
        Tracking.Instance.Init();
        // Fills what is allowed to stay, such as pools and the log, so that the count taken
        // afterwards is a steady one.
        OpenAndClose(600);
        var (before, memory) = (Census.Take(Host), Memory());
        OpenAndClose(1000);
        Assert.Empty(Errors);
        Assert.Equal(before, Census.Take(Host));
        // The limit in bytes for 1000 popups, so less than 100 bytes for each. A leak of even one
        // small object per popup would come near it.
        Assert.True(Memory() - memory < 100_000);

        static long Memory()
        {
            // What other tests have left goes first.
            GC.Collect();
            // Objects with finalizers survive the first collection. Once the finalizers have run,
            // the forced collection in GetTotalMemory can free them too.
            GC.WaitForPendingFinalizers();
            return GC.GetTotalMemory(forceFullCollection: true);
        }
    }

    /// <summary>
    /// The count picks both the popup, by its remainder of 4, and pooling, by its remainder of 3.
    /// As 3 and 4 share no factor, any 12 rounds in a row open each popup both with and without the
    /// pool.
    /// </summary>
    void OpenAndClose(int count)
    {
        string[] popups = ["SettingsScreen", "NoInternetPopup", "PrivacyPopup", "MoreFeatures"];
        for (; count > 0; count--)
        {
            var popup = Contexts.game.CreateGamePopup(
                popups[count % popups.Length],
                isPooled: count % 3 == 0
            );
            // Few and long steps keep 1600 rounds quick. Each popup gets 0.4 to open and 0.6 to go
            // before the next one comes.
            Host.Step(0.2);
            Host.Step(0.2);
            popup.isDestroyed = true;
            Host.Step(0.2);
            Host.Step(0.2);
            Host.Step(0.2);
        }
    }

    /// <summary>
    /// Press and release both arrive before the next step, and the short run lets the key act.
    /// Callers may read isEnabled right after it, but should run on before they look at nodes.
    /// </summary>
    void PressEscape()
    {
        Host.Keyboard.Press(Key.Escape);
        Host.Keyboard.Release(Key.Escape);
        Host.Run(0.1);
    }

    /// <summary>
    /// Returns after two steps only, so that a test can click in the middle of an animation without
    /// letting it end.
    /// </summary>
    void Click(Vector2 at)
    {
        Host.Pointer.Press(at);
        Host.Pointer.Release(at);
        Host.Step();
        Host.Step();
    }

    /// <summary>
    /// Its button counts the clicks that get through, so a test can tell a lost click from a late
    /// one.
    /// </summary>
    sealed class DeafPopup : Popup
    {
        public int Clicks { get; private set; }

        protected override void Build() => Add(Kit.MainButton("Here", () => Clicks++));
    }

    sealed class PlainScreen : FullScreen
    {
        protected override string Title => "Plain";

        protected override void Build() { }
    }
}
