/*
 * Presses buttons and switches with the host's pointer and checks their clicks, sounds and scale.
 * The controls go on a root made for each test, where they are hit at the point middle. Time
 * passes only through Host.Run and Host.Step, so the tests decide how long a press lasts and when
 * an animation is measured.
 */
using System.Numerics;
using Tormel.Engine.Interface;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Attention;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Switches;
using Xunit;

namespace Tormel.Tests.Ui;

public class ButtonTests : UiFixture
{
    static readonly Vector2 middle = new(540, 960);

    readonly InterfaceRoot root;

    public ButtonTests() => root = Host.Interface.AddRoot("test", 100);

    [Fact]
    public void Without_a_listener_a_button_is_dead()
    {
        var calls = 0;
        // A named function, because removing needs a delegate equal to the one added; two
        // separately written lambdas wouldn't be equal.
        void Listener(UiButtonBase button) => calls++;
        var button = new UiButton { Style = UiButtonStyle.Sun with { Pitch = 1.2f } }.Sized(
            300,
            100
        );
        root.Put(button);
        button.AddClickListener(Listener);
        Click();
        Assert.Equal(1, calls);
        // One click plays two sounds, one at pitch 1 and one at the style's 1.2. The count must
        // still be 2 after the dead button is pressed.
        Assert.Equal(2, Sound.Played.Count);
        Assert.Equal((1, 1.2f), (Sound[1].Pitch, Sound[2].Pitch));
        button.RemoveClickListener(Listener);
        Assert.False(button.RespondsToInteraction);
        Click();
        Assert.Equal(1, calls);
        Assert.Equal(2, Sound.Played.Count);
    }

    [Fact]
    public void A_disabled_card_disables_the_buttons_on_it()
    {
        var calls = 0;
        var card = Kit.Card(Kit.Row(Kit.Button("Buy", () => calls++)));
        root.Put(card);
        card.IsEnabled = false;
        Click();
        card.IsEnabled = true;
        Click();
        Assert.Equal(1, calls);
    }

    [Fact]
    public void What_draws_the_eye_to_a_button_rests_while_it_is_off_and_only_goes_on_if_it_was_playing()
    {
        // Both pulses must leave the scale at exactly 1 while the button is off. 0.3 seconds after
        // it is on again, only the one never stopped has shrunk it.
        var (playing, stopped) = (new UiPulse(), new UiPulse());
        stopped.Stop();
        foreach (var pulse in new[] { playing, stopped })
        {
            var button = Kit.Button("Buy", static () => { }).Sized(300, 100);
            button.Add(pulse);
            root.Put(button);
            button.IsEnabled = false;
            Host.Run(1);
            Assert.Equal(1, button.LocalScale.X);
            button.IsEnabled = true;
            Host.Run(0.3);
            Assert.Equal(pulse == playing, button.LocalScale.X < 1);
        }
    }

    /// <summary>
    /// The finger is down for 0.05 seconds, yet 0.1 seconds after its release the scale is still
    /// 0.88; another 0.2 seconds later it is back at 1.
    /// </summary>
    [Fact]
    public void A_quick_press_is_seen_in_full()
    {
        var target = new Element("target") { CatchesPointer = true }.Sized(300, 100);
        root.Put(target);
        target.Add(new OnPressedAnim());
        Host.Pointer.Press(middle);
        Host.Run(0.05);
        Host.Pointer.Release(middle);
        Host.Run(0.1);
        Assert.Equal(0.88f, target.LocalScale.X, 2);
        Host.Run(0.2);
        Assert.Equal(1, target.LocalScale.X, 3);
    }

    [Fact]
    public void A_switch_turns_once_when_the_finger_slides_off()
    {
        var knob = new UiSwitch();
        root.Put(knob);
        Host.Pointer.Press(middle);
        Host.Step();
        // Released 400 units beside the press, the switch keeps its state; only the full click
        // afterwards turns it.
        Host.Pointer.Move(middle + new Vector2(400, 0));
        Host.Step();
        Assert.False(knob.IsToggled);
        Host.Pointer.Release(middle + new Vector2(400, 0));
        Host.Run(0.1);
        Assert.False(knob.IsToggled);
        Click();
        Assert.True(knob.IsToggled);
    }

    void Click() => Press(middle);

    void Press(Vector2 point)
    {
        Host.Pointer.Press(point);
        Host.Run(0.1);
        Host.Pointer.Release(point);
        Host.Run(0.1);
    }
}
