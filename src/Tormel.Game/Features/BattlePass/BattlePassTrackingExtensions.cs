/*
 * Turns what happens in a season into events for the log. The public methods take the season's
 * config and read its tracking id, level count and level costs from it, so callers pass only what
 * changes. Reward events share TrackReward, which gives a claimed reward and a newly reached one
 * the same fields under different event names. Levels come in counted from 0, as indexes into the
 * season's Levels.
 */
using Tormel.Game.Features.BattlePass.Rewards;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass;

/// <summary>What the event log hears of a season.</summary>
public static class BattlePassTrackingExtensions
{
    /// <param name="end">In seconds since 1970; -1 for one that has only begun.</param>
    /// <param name="status">"start", "complete" or "incomplete".</param>
    public static void TrackBattlePassMain(
        this Tracking tracking,
        IBattlePassConfig season,
        long start,
        int hours,
        long end,
        string status
    ) =>
        tracking.Track(
            "battle_pass_main",
            ("event_id", season.TrackingId),
            ("event_start_ts", start),
            ("total_hours", hours),
            ("event_complete_ts", end),
            ("total_pp_levels", season.Levels.Count),
            ("event_status", status)
        );

    /// <summary>
    /// Level, track and prize are read from the reward entity, so all three components must be set
    /// on it. The level must also be an index within this season's Levels, because TrackReward
    /// looks up its cost there.
    /// </summary>
    public static void TrackBattlePassRewardCollect(
        this Tracking tracking,
        IBattlePassConfig season,
        BattlePassEntity reward
    ) =>
        tracking.TrackReward(
            "reward_claim",
            season,
            reward.battlePassRewardData.Value,
            reward.battlePassRewardLevel.Value,
            reward.battlePassType.Value == BattlePassTrackType.Premium
        );

    /// <summary>
    /// A quantity below 1 is only warned about; the event still goes out with it.
    /// </summary>
    public static void TrackBattlePassTokensReceived(
        this Tracking tracking,
        IBattlePassConfig season,
        string location,
        int quantity,
        int level
    )
    {
        if (quantity < 1)
            Log.Warn(
                $"TrackBattlePassTokensReceived received an incorrect token value of {quantity} which is <= 0."
            );
        // A player who has finished the last level has no next cost. With 30 levels, level 29
        // sends the cost of Levels[29], while level 30 or above sends -1 and is reported as level
        // 30.
        var cost = level < season.Levels.Count ? season.Levels[level].LevelUpCost : -1;
        // Level and cost are sent as text, and the invariant format keeps the cost from following
        // the device's culture.
        tracking.Track(
            "currency_receive",
            ("currency_type", TokenOf(season)),
            ("level", $"{Math.Min(level, season.Levels.Count)}"),
            ("level_tokens", FormattableString.Invariant($"{cost}")),
            ("currency", TokenOf(season)),
            ("location", location),
            ("amount", quantity)
        );
    }

    /// <summary>Both rewards of a level that the player has just reached.</summary>
    public static void TrackRewardStageOnNewLevelUnlock(
        this Tracking tracking,
        IBattlePassConfig season,
        int level
    )
    {
        // Past the last level there is nothing to look up, and indexing would throw. Below it,
        // either track may lack a reward, so a level sends none, one or two events.
        if (level >= season.Levels.Count)
            return;
        if (season.Levels[level].Free is { } free)
            tracking.TrackReward("reward_stage", season, free, level, isPremium: false);
        if (season.Levels[level].Premium is { } premium)
            tracking.TrackReward("reward_stage", season, premium, level, isPremium: true);
    }

    /// <param name="location">What led there: "open_button" or "intro_popup".</param>
    public static void TrackBattlePassRewardsScreenView(this Tracking tracking, string location) =>
        tracking.Track(
            "screen_view",
            ("screen_name", "battle_pass_rewards_screen"),
            ("details", location)
        );

    /// <summary>
    /// The source joins season and track: tracking id "S1" gives "S1_premium" or "S1_free".
    /// </summary>
    public static void TrackBattlePassCurrencyReceived(
        this Tracking tracking,
        IBattlePassConfig season,
        int coins,
        int balance,
        bool isPremium
    ) =>
        tracking.TrackCurrencyReceived(
            $"{season.TrackingId}_{(isPremium ? "premium" : "free")}",
            coins,
            balance,
            details: "",
            TokenOf(season)
        );

    /// <summary>How events call the season's tokens.</summary>
    public static string TokenOf(IBattlePassConfig season) => $"{season.TrackingId}_Token";

    /// <summary>
    /// The index is sent counted from 1, so level 0 becomes milestone 1, but the cost is still read
    /// with the 0-based level.
    /// </summary>
    static void TrackReward(
        this Tracking tracking,
        string name,
        IBattlePassConfig season,
        IBattlePassRewardConfiguration reward,
        int level,
        bool isPremium
    ) =>
        tracking.Track(
            name,
            ("event_name", season.TrackingId),
            ("reward_name", reward.RewardName),
            ("milestone_index", level + 1),
            ("currency", TokenOf(season)),
            ("cost", season.Levels[level].LevelUpCost),
            ("is_premium", $"{isPremium}")
        );
}
