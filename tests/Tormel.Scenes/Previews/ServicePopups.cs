/*
 * Shows the popups and covers that can lie over the whole game: service messages, start-up
 * trouble, the splash and the loading screen. The Popup helpers first build a UiStage and open
 * something on its contexts, either through PopupsUIService or by asset name. Trouble and Splash
 * do without that stage and show their views directly, while the loading screen is laid over a
 * running level.
 */
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Storage;
using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Base.Splash;
using Tormel.Game.Base.Ui.Look;
using Tormel.Game.Base.Ui.ServicePopups;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Main.Startup;

namespace Tormel.Scenes.Previews;

static class ServicePopups
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            Popup("reachability", popups => popups.ShowReachabilityPopup()),
            Popup("generic", popups =>
                popups.ShowGenericPopup(
                    "Hello",
                    "A text of some length that takes two lines or more.",
                    "OK"
                )
            ),
            Popup("loading", popups => popups.ShowAsyncLoading(cancelable: true), 9),
            Popup("no-internet", popups => _ = popups.ShowNoInternetPopup()),
            Popup("update", "ForceUpdatePopup"),
            Popup("blocked-region", "BlockedRegionPopup"),
            new("covers/splash", Splash),
            new("covers/loading-screen", 2, static player =>
            {
                // The level has to be there first, so that the loading screen covers a real one.
                player.WaitForLevel();
                LoadingScreenService.ShowLoadingScreen(Contexts.sharedInstance);
            }),
            Trouble(
                "file",
                new ContentException(
                    "tuning/ice-blocks.json",
                    "there is no value called \"Speeed\"."
                )
            ),
            Trouble("step", new IOException("The disk doesn't answer.")),
            Trouble("endless", null),
            Trouble("saved-game", new StoreException(StoreObstacle.FromLaterVersion, "")),
        ];

    /// <summary>
    /// UiStage's constructor starts the systems and the theme, so it has to run before the popup
    /// service gets the contexts.
    /// </summary>
    static Preview Popup(string name, Action<PopupsUIService> open, double seconds = 2) =>
        new($"covers/{name}", host => open(new(new UiStage(host).Contexts)), seconds);

    /// <summary>
    /// The step's name is the same in each case and only the error differs; null stands for a step
    /// that reports no exception. The callback does nothing, so the view's action leads nowhere
    /// here.
    /// </summary>
    static Preview Trouble(string name, Exception? error) =>
        new($"covers/trouble-{name}", _ =>
            StartTroubleView.Show(new("local_backend_user_data_async", error), () => { })
        );

    static Preview Popup(string name, string asset) =>
        new($"covers/{name}", host => new UiStage(host).Contexts.game.CreateAppPopup(asset));

    static void Splash(Host host)
    {
        // Starts the interface alone, without the systems that UiStage would add. The progress is
        // then set by hand and stays at 0.7, as no loading runs here to move it.
        ThemedInterface.Start(host);
        SplashScreenView.Show();
        Tormel.Game.Base.App.CorvaneService.Instance.LoadingProgress = 0.7f;
    }
}
