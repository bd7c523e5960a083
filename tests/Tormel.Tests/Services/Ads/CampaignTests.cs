using Tormel.Engine.Storage;
using Tormel.Game.Base.Ads;
using Tormel.Game.Base.Analytics;
using Xunit;

namespace Tormel.Tests.Services.Ads;

public sealed class CampaignTests
{
    /// <summary>Adverts are off on a desktop; the saved total and this value stand in for a player who saw many.</summary>
    const string WithAdverts =
        """{"corvane_interstitial_enabled": "True", "FendrixApp_Top30PercentInterstitial": "5"}""";

    [Fact]
    public void Each_tier_is_told_once_in_its_order_though_several_come_together()
    {
        var store = new MemoryStore();
        store.SetInt("Corvane.Ads.TotalInterstitials", 15);
        using var played = new PlayedGame(store, WithAdverts);
        played.Player.WaitForLevel();
        ShowAdvert(played);
        Assert.Equal(
            ["top30perc_interstitial", "top20perc_interstitial", "top10perc_interstitial"],
            Tiers()
        );

        played.Restart();
        played.Player.WaitForLevel();
        ShowAdvert(played);
        Assert.Empty(Tiers());
    }

    [Fact]
    public void Who_played_before_tiers_were_counted_is_in_none()
    {
        var store = PlayedGame.At(completedLevels: 3);
        store.SetInt("Corvane.Ads.TotalInterstitials", 15);
        using var played = new PlayedGame(store, WithAdverts);
        played.Player.WaitForLevel();
        ShowAdvert(played);
        Assert.Equal(17, AdService.Instance.TotalInterstitials + 1);
        Assert.Empty(Tiers());
    }

    [Fact]
    public void A_valuable_player_is_noted_once_and_only_in_the_first_days()
    {
        using var played = new PlayedGame();
        played.Player.WaitForLevel();
        LtvService.Instance.IncreaseAdLtv(0.5f);
        Assert.Equal(0, Told());
        LtvService.Instance.IncreaseAdLtv(0.5f);
        LtvService.Instance.IncreaseAdLtv(0.5f);
        Assert.Equal(1, Told());

        static int Told() =>
            EventLog.Instance.Events.Count(static told => told.Name == "topuser_ltv_days");
    }

    static void ShowAdvert(PlayedGame played)
    {
        var isOver = false;
        AdService.Instance.ForceShowInterstitial(
            new(InterstitialAdSource.Other, "level", "end"),
            result => isOver = result.Success
        );
        Assert.True(played.Player.WaitFor(() => isOver));
    }

    static IEnumerable<string> Tiers() =>
        EventLog
            .Instance.Events.Select(static told => told.Name)
            .Where(static name => name.EndsWith("perc_interstitial", StringComparison.Ordinal));
}
