using Tormel.Engine;
using Tormel.Game.Services.Ads;
using Tormel.Game.Services.Analytics;
using Tormel.Game.Ui.Views;

namespace Tormel.Scenes.Previews;

static class ServiceSheets
{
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
        ];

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
