using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Texts;
using Tormel.Engine.Maths;
using Tormel.Game.Ui;
using Tormel.Game.Ui.Bars;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.Look;
using Tormel.Game.Ui.Panels;
using Tormel.Game.Ui.Screens;
using Tormel.Game.Ui.Texts;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Scenes.Previews;

/// <summary>Shows how a full screen is written.</summary>
sealed class ChallengesSample : FullScreen
{
    protected override string Title => "Challenges";
    protected override bool IsOverDock => true;

    protected override void Build()
    {
        Contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        Corner(new Chip("coin", 1240, 88));
        Tabs(new(_ => { }, ("moves", "Moves"), ("clock", "Timed"), ("cards", "Memory")));
        Add(
            Group("Challenges 1 – 10", 10, "pile4"),
            Group("Challenges 11 – 20", 4, "pile0"),
            NextUp(),
            new ClosedCard("Challenges 21 – 30", "Finish 6 more to open"),
            new ClosedCard("Challenges 31 – 40", "Finish 16 more to open")
        );
    }

    static Panel Group(string name, int done, string picture)
    {
        var isDone = done == 10;
        var bar = new Bar(done / 10f)
        {
            From = isDone ? (theme, _) => theme.Mint.Top : (theme, _) => theme.Azure.Top,
            To = isDone ? Tones.Mint : Tones.Azure,
        };
        var texts = Column(
            Row(
                CardTitle(name),
                Space(),
                Icon(isDone ? "check" : "play", 44, isDone ? Tones.Mint : Tones.Mute)
            ),
            Row(bar.High(40).Growing(), Caption($"{done} / 10"))
        );
        texts.Across = Align.Stretch;
        var row = Row(
            new PictureTile(picture, Color.Hex(0xDCEBFF), Color.Hex(0xB3D2FF)),
            texts.Growing()
        );
        row.Spacing = 26;
        return new Panel(row) { Padding = new(22, 22, 40, 22), Across = Align.Stretch };
    }

    static HeroPanel NextUp()
    {
        var price = Coins(250, size: 44);
        var unlock = Button(
            () => { },
            UiButtonStyle.Sun,
            Text("Unlock", new(52, FontWeight.Black, Tones.Ink)),
            price
        );
        return new(
            Text("NEXT UP", UiLabelStyle.Eyebrow),
            Text("Challenge 15", UiLabelStyle.HeroTitle),
            Text("Clear it in 32 moves", UiLabelStyle.Copy),
            unlock.Sized(480, 124)
        )
        {
            Across = Align.Start,
            Spacing = 22,
        };
    }
}
