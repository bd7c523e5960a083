/*
 * Stages service screens, the developer panel, a notification and the tutorial displays without a
 * running game. Nearly all of it starts with a UiStage, whose constructor hooks the systems to the
 * host's updates, and then calls the same services that the game has. ToolButton gives the tool
 * and bubble tutorials a button to point at, and Films makes one scene for each film key.
 */
using Tormel.Engine;
using Tormel.Engine.Input;
using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Analytics;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Notifications;
using Tormel.Game.Base.Texts;
using Tormel.Game.Base.Ui;
using Tormel.Game.Base.Ui.Buttons;
using Tormel.Game.Base.Ui.Views;
using Tormel.Game.Features.Tutorials.Bubbles;
using Tormel.Game.Features.Tutorials.Films;
using Tormel.Game.Features.Tutorials.Overlays;
using Tormel.Game.Main.Developer.ToolPanel;

namespace Tormel.Scenes.Previews;

static class ServiceSheets
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            new("popups/break", Break, Seconds: 1.4),
            new("popups/no-break", host =>
                new UiStage(host).Contexts.game.CreateGamePopup("NoAdsPopup")
            ),
            new("popups/privacy", Privacy),
            new("popups/delete-saved-game", host =>
                new UiStage(host).Contexts.game.CreateAppPopup("DeleteSavedGamePopup")
            ),
            new("developer/panel", Developer),
            new("notes/gift", Note, Seconds: 1),
            new("tutorials/tool", Tool, Seconds: 1.1),
            new("tutorials/bubble", Bubble, Seconds: 1),
            .. Films(),
        ];

    static void Developer(Host host)
    {
        // The stage can be dropped at once: its constructor has subscribed to host.Updated, which
        // keeps its systems running.
        _ = new UiStage(host);
        // The panel has to listen before F1 is pressed at the end, or the key would go unheard. In
        // between, one message of each severity is logged.
        DebugPanel.ListenToKey(host);
        Log.Info("level_started level=4 level_id=4");
        Log.Warn("The saved record \"IceBlocks\" is damaged and was put aside");
        Log.Error("AddViewSystem: something went wrong");
        host.Keyboard.Press(Key.F1);
    }

    static void Note(Host host)
    {
        _ = new UiStage(host);
        // Readiness is set before the service starts and receives its notification.
        GameStateService.Instance.IsGameReady = true;
        var notes = NotificationService.Instance;
        notes.Start();
        notes.ScheduleNotification(
            notes.CreateNotification(
                new NotificationDescription(
                    Localization.KeyDailyRewardNotificationTitle,
                    Localization.KeyDailyRewardNotificationDescription,
                    "daily_reward_ready"
                )
            )
        );
    }

    /// <summary>
    /// Builds the stage itself, so callers must not create another: a second UiStage would run a
    /// second set of systems on the same shared contexts.
    /// </summary>
    static UiButton ToolButton(Host host)
    {
        _ = new UiStage(host);
        var button = Kit.IconButton("drill", static () => { }, 100).Sized(148, 156);
        host.Interface.AddRoot("tools", 1).Put(button.At(new(0.3f, 0), y: 432));
        return button;
    }

    static void Tool(Host host)
    {
        var button = ToolButton(host);
        // The order matters: the reactive systems are activated, Start makes the change they wait
        // for, and Execute lets them handle it. One Execute has to do, because this feature isn't
        // hooked to the host's updates.
        var systems = new OverlayTutorialFeature(Contexts.sharedInstance);
        systems.Commit();
        systems.ActivateReactiveSystems();
        OverlayTutorialService.Start("DrillV2TutorialOverlay", (button, static () => { }));
        systems.Execute();
    }

    /// <summary>
    /// The argument is evaluated first, so stage and button exist before the bubble is shown.
    /// </summary>
    static void Bubble(Host host) =>
        TutorialInfoView.Show(ToolButton(host), Localization.KeyPowerUpDrillHint);

    /// <summary>
    /// The key serves as label and as film key alike, so a new entry here is enough for a new
    /// scene.
    /// </summary>
    static IEnumerable<Preview> Films() =>
        from key in new[]
        {
            "IceBlocks",
            "SlimeBlocks",
            "ColorReactionBlocks",
            "LetterBlocks",
            "MatchBlocks",
            "ScavengerHunt",
            "Lives",
        }
        select new Preview($"films/{key}", host => Film(host, key), Seconds: 2);

    static void Film(Host host, string key)
    {
        var game = new UiStage(host).Contexts.game;
        var film = new VideoTutorialData { VideoTutorialKey = key };
        // The player is spawned before the popup opens, and both get the same key; with different
        // keys the popup would name another film than the one spawned.
        VideoTutorialPopupService.SpawnVideoPlayer(film);
        game.Open<TutorialPopupView>().AddVideoTutorialPopup(true, key);
    }

    static void Break(Host host)
    {
        _ = new UiStage(host);
        AdService.Instance.ShowRewardedVideo(new AdCallParameters("level", "level_hint"));
    }

    static void Privacy(Host host)
    {
        _ = new UiStage(host);
        Kestrune.ShowSettingsView();
    }
}
