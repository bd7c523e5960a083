using Tormel.Game.Features.Challenges.DailyRace;

namespace Tormel.Game.Features.Adverts.Boards;

/// <summary>Puts up the board of a level and takes note of who has seen it.</summary>
public static class AnzuAdsService
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static bool AreAnzuAdsEnabled =>
        Configs.AnzuAds.AnzuAdsEnabled && !AdService.Instance.AdsDisabled;

    /// <summary>There is one at a time; a new one takes the place of the old.</summary>
    /// <param name="isHorizontal">Lying or upright; a level begins with the same each time when nothing is said.</param>
    public static void SpawnAnzuAd(bool? isHorizontal = null)
    {
        if (!AreAnzuAdsEnabled)
            return;
        foreach (var old in Game.GetGroup(GameMatcher.AnzuAd).ToArray())
            old.isDestroyed = true;
        var board = Game.CreateEntity();
        board.isAnzuAd = true;
        board.isAnzuHorizontalAd = isHorizontal
            ?? new Random(LevelService.CurrentLevel).NextSingle() > 0.5f;
        board.isCleanUpWithLevel = true;
        board.AddAsset(ViewAssets.NameOf<AnzuAdsBoardView>());
    }

    /// <summary>From 0 to 1 over the column. The bar of the daily race needs room.</summary>
    public static Vector2 GetSpawnViewportPos(bool isHorizontal)
    {
        var places = Configs.AnzuAds.LevelPlacements;
        var hasRace =
            Game.hasDailyRaceStatus
            && Game.dailyRaceStatus.Value
                is DailyRaceStatus.Activated
                    or DailyRaceStatus.RewardReady;
        return (isHorizontal, hasRace) switch
        {
            (true, false) => places.LandscapeViewport,
            (true, true) => places.LandscapeViewportWithDailyRace,
            (false, false) => places.PortraitViewport,
            (false, true) => places.PortraitViewportWithDailyRace,
        };
    }

    public static void TrackImpression(AnzuAdImpressionData data)
    {
        Kestrune.Event(
            "anzu_ad_impression",
            LevelService.CurrentLevel,
            Params
                .New.Set("ecpm", data.Ecpm)
                .Set("currency", data.Currency)
                .Set("country", data.Country)
                .Set("campaign_id", data.CampaignId)
        );
        AdRevenue.Report(
            data.Ecpm / 1000,
            data.Currency,
            "poster",
            "Banner",
            ("campaign_id", data.CampaignId)
        );
    }
}
