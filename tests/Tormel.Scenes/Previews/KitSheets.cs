/*
 * Lists the sheets of the kit together with whole screens and popups. Widget sheets and sample
 * screens are opened directly on a new stage, while the methods below build on each other: Level
 * shows the game screen, Places lays the places over it and More opens a popup on top.
 */
using Tormel.Engine;
using Tormel.Game.Base.Ui.Settings;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.FeatureButtons;
using Tormel.Game.Main.GameScreen;
using Tormel.Game.Main.MainMenu;

namespace Tormel.Scenes.Previews;

static class KitSheets
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("kit/every widget", EveryWidget.Show),
            new("kit/larger widgets", LargerWidgets.Show),
            new("screens/level", Level),
            new("screens/places", Places),
            new("popups/more", More),
            new("screens/league", host => new UiStage(host).Open<LeagueSample>()),
            new("screens/settings", host =>
                new UiStage(host).Contexts.game.Open<SettingsScreenView>()
            ),
            new("screens/main menu", host => new UiStage(host).Contexts.game.Open<MainMenuView>()),
            new("popups/sample", host => new UiStage(host).Open<LevelCompleteSample>(), 2.1),
        ];

    static void Places(Host host)
    {
        Level(host);
        MainScreens.AddSamples(200);
        // Level hands nothing back, so the context it has filled is reached through the shared
        // instance.
        Contexts.sharedInstance.game.Show<PlacesView>();
    }

    static void More(Host host)
    {
        Places(host);
        Contexts.sharedInstance.game.Open<MoreFeaturesPopup>();
    }

    static void Level(Host host)
    {
        var game = new UiStage(host).Contexts.game;
        // The numbers are set before the views are shown, so that the views find them when they
        // are built: 23 levels done and a bar of rank 7 that is 62% full.
        game.ReplaceCompletedLevels(23);
        game.ReplaceUserLevelBar(7);
        game.ReplaceCurrentUserLevelBarProgress(0.62f);
        game.Show<TormelGameUiView>();
        game.Show<MenuBottomBarView>();
    }
}
