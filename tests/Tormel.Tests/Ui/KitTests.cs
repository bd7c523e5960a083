using Tormel.Engine.Interface;
using Tormel.Game.Ui;
using Tormel.Game.Ui.Labels;
using Tormel.Game.Ui.Panels;
using Tormel.Game.Ui.Texts;
using Tormel.Game.Ui.Views;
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
        foreach (var card in new Element[] { new Panel(), new HeroPanel(), new Well() })
        {
            root.Put(card.Sized(800, 400));
            Click();
            Assert.Equal(0, pressed);
            card.Destroy();
        }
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
        label.End = Host.Clock.UtcNow.AddSeconds(30);
        Host.Run(10);
        Assert.Equal((1, "00:20"), (ended, label.Text));
    }

    void Click()
    {
        Host.Pointer.Press(new(540, 960));
        Host.Pointer.Release(new(540, 960));
        Host.Run(0.5);
    }
}
