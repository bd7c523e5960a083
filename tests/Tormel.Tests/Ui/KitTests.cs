/*
 * Puts single widgets under a canvas root, lets the host run for a set time and compares their
 * text, place, size or events with exact values. Countdowns, needles and tweens advance with the
 * host's time, which is why a test can expect 00:20 after ten seconds. Where several variants
 * share a test, each is destroyed before the next is added, so that they don't cover or disturb
 * one another.
 */
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Scrolling;
using Tormel.Engine.Motion;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Bars;
using Tormel.Game.Base.Ui.Labels;
using Tormel.Game.Base.Ui.Panels;
using Tormel.Game.Base.Ui.Screens;
using Tormel.Game.Base.Ui.Texts;
using Tormel.Game.Base.Ui.Views;
using Xunit;

namespace Tormel.Tests.Ui;

public class KitTests : UiFixture
{
    [Fact]
    public void A_card_keeps_presses_from_what_lies_below()
    {
        var pressed = 0;
        var root = CanvasView.RootOf(CanvasLayer.Game);
        root.Put(Kit.MainButton("Below", () => pressed++));
        // The button stays below all the while and each kind of card is laid over it in turn.
        foreach (var card in new Element[] { new Panel(), new HeroPanel(), new Well() })
        {
            root.Put(card.Sized(800, 400));
            Click();
            Assert.Equal(0, pressed);
            card.Destroy();
        }
        // With the cards gone the same click must arrive; without this check a button that never
        // reacts would pass the loop above.
        Click();
        Assert.Equal(1, pressed);
    }

    [Fact]
    public void A_count_down_runs_again_when_it_gets_another_end()
    {
        var label = new CountdownLabel(Host.Clock.UtcNow.AddSeconds(1), UiLabelStyle.Number);
        var ended = 0;
        label.Ended += () => ended++;
        CanvasView.RootOf(CanvasLayer.Game).Put(label);
        Host.Run(2);
        Assert.Equal((1, "00:00"), (ended, label.Text));
        // The first end was passed during the two seconds, so Ended has fired once. Thirty seconds
        // less the ten that run leave 00:20, and the count stays at 1 because the new end isn't
        // reached.
        label.End = Host.Clock.UtcNow.AddSeconds(30);
        Host.Run(10);
        Assert.Equal((1, "00:20"), (ended, label.Text));
    }

    [Fact]
    public void What_people_type_is_shown_letter_by_letter()
    {
        var name = Kit.Name("<size=900%>Level.Complete</size>", UiLabelStyle.Caption);
        Assert.Equal("<size=900%>Level.Complete</size>", name.Text);
        // The height tells whether the size tag was obeyed, which the comparison of the text alone
        // might not reveal.
        Assert.InRange(name.Needs().Y, 10, 80);
    }

    [Fact]
    public void Too_many_tabs_are_scrolled_to_the_chosen_one_and_few_fill_their_room()
    {
        // Three tabs fit into a width of 900 and leave nothing to scroll, nine don't.
        foreach (var (count, scrolls) in new[] { (3, false), (9, true) })
        {
            var turned = -1;
            var tabs = new Tabs(
                page => turned = page,
                [.. Enumerable.Repeat(("calendar", "September"), count)]
            ).Sized(900, 116);
            CanvasView.RootOf(CanvasLayer.Game).Put(tabs);
            Host.Run(0.1);
            var strip = tabs.GetInChildren<ScrollView>()!;
            Assert.Equal(scrolls, strip.Range > 0);
            tabs.Selected = count - 1;
            Host.Run(1);
            Assert.Equal(count - 1, turned);
            // The last tab is chosen, so the strip must stand at its end; for three tabs both
            // values are 0. The last argument is a number of decimals, not a tolerance of one
            // unit.
            Assert.Equal(strip.Range, strip.Offset, 1);
            tabs.Destroy();
        }
    }

    [Fact]
    public void Tabs_that_fit_are_all_in_sight_whichever_was_chosen_before_they_got_their_room()
    {
        var tabs = new Tabs(
            static _ => { },
            ("smile", "Easy"),
            ("bolt", "Medium"),
            ("flame", "Hard")
        )
        {
            // The choice is made before the tabs have a size, when a strip without room would have
            // to scroll to show it. That offset must not remain once 1016 units are there for all
            // three.
            Selected = 1,
        };
        CanvasView.RootOf(CanvasLayer.Game).Put(tabs.Sized(1016, 124));
        Host.Run(1);
        Assert.Equal(0, tabs.GetInChildren<ScrollView>()!.Offset);
    }

    [Fact]
    public void The_needle_sweeps_over_all_fields_and_stands_when_it_is_stopped()
    {
        var bar = new MultiplierBar([2, 3, 5]) { Seconds = 1 };
        var seen = new List<int>();
        bar.Changed += seen.Add;
        CanvasView.RootOf(CanvasLayer.Game).Put(bar);
        Host.Run(1.5);
        // The needle starts on 2, which isn't reported as a change. One sweep takes a second, so
        // it enters 3 and 5, begins again at 2 and is on 3 after 1.5 seconds.
        Assert.Equal([3, 5, 2, 3], seen);
        bar.IsMoving = false;
        Host.Run(1);
        // Still four changes after another second, and the multiplier is that of the field where
        // the needle stopped.
        Assert.Equal((3, 4), (bar.Multiplier, seen.Count));
    }

    /// <summary>
    /// Comma and semicolon both separate. One part that isn't a number empties the whole result, so
    /// the second case gives no fields instead of 2 and 5.
    /// </summary>
    [Theory]
    [InlineData("2,3;5", new[] { 2, 3, 5 })]
    [InlineData("2,three,5", new int[0])]
    [InlineData("", new int[0])]
    public void Fields_of_the_multiplier_are_read_whole_or_not_at_all(string text, int[] fields) =>
        Assert.Equal(fields, MultiplierBar.ReadFields(text));

    [Fact]
    public void An_icon_has_its_size_again_when_the_counting_is_broken_off()
    {
        var icon = Kit.Icon("coin", 50);
        var label = new CountingLabel(0, UiLabelStyle.Number) { Partner = icon };
        CanvasView.RootOf(CanvasLayer.Game).Put(label, icon);
        label.CountTo(100);
        Host.Run(0.1);
        // After 0.1 seconds the count towards 100 is still under way. The jump must end it at 20
        // and give the icon back a scale of 1, even if it was just being enlarged.
        label.JumpTo(20);
        Host.Run(1);
        Assert.Equal(("20", 1), (label.Text, icon.LocalScale.X));

        // Numbers that come in quick turn don't eat up an icon that somebody else lets jump.
        for (var number = 21; number < 30; number++)
        {
            // Each punch lasts 0.15 seconds but the jump comes after 0.05, so the icon is caught
            // in mid-change nine times. If its size at that moment were taken for its resting
            // size, the error would grow with each round.
            Timeline.In(Host.Scope).Then(Tweens.PunchScale(icon, new(0.2f, 0.2f, 0), 0.15f, 0, 0));
            Host.Run(0.05);
            label.JumpTo(number);
        }
        Host.Run(1);
        Assert.Equal(1, icon.LocalScale.X, 0.001f);
    }

    /// <summary>
    /// Presses and releases at one point, then waits half a second so that the button has reacted
    /// before the caller looks at the count.
    /// </summary>
    void Click()
    {
        Host.Pointer.Press(new(540, 960));
        Host.Pointer.Release(new(540, 960));
        Host.Run(0.5);
    }
}
