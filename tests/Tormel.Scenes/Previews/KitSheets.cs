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
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("kit/every widget", EveryWidget.Show),
            new("kit/larger widgets", LargerWidgets.Show),
            new("screens/level", Level),
            new("screens/corners", Corners),
            new("popups/more", More),
            new("screens/challenges", host => new UiStage(host).Open<ChallengesSample>()),
            new("screens/league", host => new UiStage(host).Open<LeagueSample>()),
            new("screens/settings", host =>
                new UiStage(host).Contexts.game.CreateGameScreen("SettingsScreen")
            ),
            new("screens/main menu", host =>
                new UiStage(host).Contexts.game.CreateGameScreen("Tormel MainMenu")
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
}
