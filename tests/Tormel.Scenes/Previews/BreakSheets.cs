/*
 * Pictures what the ad service shows when a rewarded level hint is asked for, with the themed
 * interface started first.
 */
using Tormel.Engine;
using Tormel.Game.Services.Ads;
using Tormel.Game.Ui.Look;

namespace Tormel.Scenes.Previews;

static class BreakSheets
{
    public static IEnumerable<Preview> List => [new("popups/break", Break, Seconds: 1.4)];

    static void Break(Host host)
    {
        ThemedInterface.Start(host);
        AdService.Instance.ShowRewardedVideo(new AdCallParameters("level", "level_hint"));
    }
}
