using System.Globalization;
using Tormel.Game.Base.Web;

namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>Somebody has seen a board.</summary>
/// <param name="Ecpm">What a thousand of them bring.</param>
public sealed record AnzuAdImpressionData(
    double Ecpm = 0,
    double Price = 0,
    string Currency = "",
    string Country = "",
    string AdvertiserDomain = "",
    string CampaignId = "",
    string Channel = ""
)
{
    /// <summary>As adverts tell it: "ecpm=2.5&amp;cur=EUR". Numbers that can't be read are 0.</summary>
    public static AnzuAdImpressionData Parse(string query)
    {
        var values = HttpUtility.ParseQueryString(query);
        return new(
            Number("ecpm"),
            Number("price"),
            Text("cur"),
            Text("country"),
            Text("adv_domain"),
            Text("campaign_id"),
            Text("channel")
        );

        string Text(string name) => values.GetValueOrDefault(name, "");

        double Number(string name) =>
            double.TryParse(Text(name), CultureInfo.InvariantCulture, out var number)
            && double.IsFinite(number)
                ? number
                : 0;
    }
}
