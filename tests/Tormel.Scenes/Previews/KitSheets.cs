using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Layouts;
using Tormel.Engine.Interface.Texts;
using Tormel.Game;
using Tormel.Game.Ui;
using Tormel.Game.Ui.Bars;
using Tormel.Game.Ui.Buttons;
using Tormel.Game.Ui.FeatureButtons;
using Tormel.Game.Ui.Labels;
using Tormel.Game.Ui.Look;
using Tormel.Game.Ui.Panels;
using Tormel.Game.Ui.Switches;
using Tormel.Game.Ui.Texts;
using Tormel.Game.Ui.Views;
using static Tormel.Game.Ui.Kit;

namespace Tormel.Scenes.Previews;

static class KitSheets
{
    public static IEnumerable<Preview> List =>
        [
            new("kit/buttons", Buttons),
            new("kit/focus-and-press", FocusAndPress),
            new("kit/inputs", Inputs),
            new("kit/cards", Cards),
            new("screens/level", Level),
            new("screens/corners", Corners),
            new("popups/more", More),
            new("screens/challenges", host => new UiStage(host).Open<ChallengesSample>()),
            new("screens/settings", host =>
                new UiStage(host).Contexts.game.CreateGameScreen("SettingsScreen")
            ),
            new("popups/sample", host => new UiStage(host).Open<LevelCompleteSample>(), 2.1),
        ];

    static void Corners(Host host)
    {
        Level(host);
        foreach (
            var (i, name) in new[] { "calendar", "gift", "shield", "map", "crown", "team" }.Index()
        )
            CornerButtons.Add(i, new(name, name, () => { }) { HasNews = () => i == 1 });
    }

    static void More(Host host)
    {
        Corners(host);
        Contexts.sharedInstance.game.CreateGamePopup("MoreFeatures");
    }

    static void Level(Host host)
    {
        var game = new UiStage(host).Contexts.game;
        game.ReplaceCompletedLevels(23);
        game.ReplaceUserLevelBar(7);
        game.ReplaceCurrentUserLevelBarProgress(0.62f);
        game.CreateGameCanvasView("TormelGameUi");
        game.CreateGameCanvasView("BottomMenuOverlayView");
    }

    static Column Sheet(Host host, float spacing = 48)
    {
        _ = new UiStage(host);
        var root = host.Interface.AddRoot("sheet", 0, RootArea.Window);
        var column = Column();
        column.Spacing = spacing;
        root.Put(column);
        return column;
    }

    static void Buttons(Host host)
    {
        void Nothing() { }
        var styles = new[]
        {
            UiButtonStyle.Sun,
            UiButtonStyle.Violet,
            UiButtonStyle.Mint,
            UiButtonStyle.Coral,
            UiButtonStyle.Azure,
            UiButtonStyle.Light,
        };
        var sheet = Sheet(host);
        sheet.Put(
            Row(MainButton("Continue", Nothing), Button("Off", Nothing).Sized(300, 172)),
            Row([.. styles.Select(style => Button("Play", Nothing, style).Sized(300, 124))]),
            Row(
                IconButton("settings", Nothing),
                IconButton("back", Nothing, 52),
                Button(
                    Nothing,
                    UiButtonStyle.Sun,
                    Text("Unlock", new(52, FontWeight.Black, Tones.Ink)),
                    Coins(250, size: 44)
                ),
                new Chip("coin", 1240, more: Nothing),
                new Chip("gem", 36),
                new Badge("1"),
                new Badge("128") { Tone = Tones.Violet },
                new Badge()
            )
        );
        ((UiButton)((Row)sheet.Children[0]).Children[1]).IsEnabled = false;
    }

    static void FocusAndPress(Host host)
    {
        Buttons(host);
        host.Step();
        host.Pointer.Press(new(450, 1130));
        host.Step();
        host.Keyboard.Press(Tormel.Engine.Input.Key.Tab);
        host.Keyboard.Release(Tormel.Engine.Input.Key.Tab);
        host.Run(0.1);
        host.Keyboard.Press(Tormel.Engine.Input.Key.Tab);
    }

    static void Inputs(Host host)
    {
        var off = new UiSwitch();
        off.SetIsToggled(false, animated: false);
        var dead = new UiSwitch { IsEnabled = false };
        var field = new InputField { Hint = "Your name" }.Sized(700, 130);
        var card = Card(
            Title("Inputs"),
            Row(new UiSwitch(), off, dead),
            new Slider(0.4f).Sized(700, 44),
            field,
            new CountdownLabel(host.Clock.UtcNow.AddMinutes(5), UiLabelStyle.Number)
        );
        card.Padding = 60;
        card.Spacing = 60;
        Sheet(host).Put(card);
        field.Text = "Mika";
        host.Interface.Focus.Set(field);
        Tooltip.Show(off, "Tells what this is for.");
    }

    static void Cards(Host host)
    {
        var sheet = Sheet(host);
        var card = Card(
            Celebration("Brilliant!"),
            Subtitle("Level 24 complete"),
            Well(Caption("Reward"), Space(), Coins(45, isGain: true)).Wide(784),
            new Bar(0.6f)
            {
                From = Tones.Sun,
                To = (_, _) => Tormel.Engine.Maths.Color.Hex(0xFF9A2E),
            }.Sized(556, 52),
            MainButton("Continue", () => { })
        );
        card.Padding = 48;
        card.Spacing = 24;
        sheet.Put(card);
    }
}
