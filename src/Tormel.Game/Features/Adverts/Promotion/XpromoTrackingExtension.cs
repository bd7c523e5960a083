/*
 * Records a click on another game's card and, where a click page is configured, sends it there
 * with details of this game. XpromoView awaits this before it opens the store page, so the request
 * adds to the player's wait.
 */
using System.Globalization;
using System.Runtime.InteropServices;
using Tormel.Game.Base.App;
using Tormel.Game.Base.Web;

namespace Tormel.Game.Features.Adverts.Promotion;

public static class XpromoTrackingExtension
{
    const int Timeout = 5;

    /// <summary>Notes down the click. Whoever counts clicks is told first, and can't hold the player up for long.</summary>
    public static async Task TrackXpromo(this ITracking tracking, XpromoEntry entry, WebClient web)
    {
        tracking.Track("add_to_wishlist", ("content_type", entry.Name));
        // With an empty ClickPage only the event above is tracked and no request goes out.
        if (Configs.Xpromo.ClickPage.Length > 0)
            await web.Send(
                new WebRequest(BuildAttributedXpromoUrl(entry.AndroidTracker))
                {
                    Timeout = Timeout,
                },
                Host.Current.Scope.Token
            );
    }

    /// <summary>
    /// Escaping keeps the tracker one piece of the path: "a/b?c" becomes "a%2Fb%3Fc", and the query
    /// begins at the "?" added after it.
    /// </summary>
    public static string BuildAttributedXpromoUrl(string tracker)
    {
        var level = LtvService.Instance.RetrieveValue(LtvParam.MaxLevel, -1);
        return Configs.Xpromo.ClickPage
            + Uri.EscapeDataString(tracker)
            + "?"
            + HttpUtility.ToString(
                new Dictionary<string, string>
                {
                    ["campaign"] = "xpromo",
                    ["adgroup"] = $"{Configs.App.AppId}_{AppVersion.Text}",
                    ["creative"] = level.ToString(CultureInfo.InvariantCulture),
                    ["device_type"] = "Desktop",
                    ["os_name"] = RuntimeInformation.OSDescription,
                }
            );
    }
}
