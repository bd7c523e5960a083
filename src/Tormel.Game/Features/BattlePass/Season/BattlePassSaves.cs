/*
 * Keeps a season's progress and the state of its rewards in the host's store, under keys made from
 * the season's id. Load fills an entity that already has its config and id; Save writes the same
 * values back once the season's start, end or postponement has changed them. Rewards go their own
 * way, with keys that also bear track and level. At launch SeasonFeature looks up the season named
 * by Running and goes on with it if it was active.
 */
using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>
/// What is remembered of a season, for good: one that has ended doesn't begin again, and what was taken stays so. Everything that
/// changes together is written in one step.
/// </summary>
static class BattlePassSaves
{
    /// <summary>The season that is on for the player.</summary>
    public static readonly Saved<string> Running = new("BattlePass.Running", "");

    static readonly PerName<long> dates = new("BattlePass.");
    static readonly PerName<bool> flags = new("BattlePass.");
    static readonly PerName<RewardState> states = new("BattlePass.", RewardState.Locked);
    static readonly PerName<int> coinsInstead = new("BattlePass.");
    static readonly PerName<bool> seen = new("");

    /// <summary>Seconds since 1970.</summary>
    static readonly PerName<double> booster = new("");

    static IStore Store => Host.Current.Store;

    public static void Load(BattlePassEntity pass)
    {
        var config = pass.battlePassConfig.Value;
        var id = pass.battlePassId.Value;
        var tokens = Store.GetInt($"{id}_TokenAmount", 0);
        // Both amounts begin equal, so loaded tokens don't look like a gain.
        pass.AddBattlePassPreviousTokenAmount(tokens);
        pass.AddBattlePassTokenAmount(tokens);
        pass.AddBattlePassLevel(
            Store.GetInt($"BattlePass.{id}.Level", config.InitialBattlePassLevel)
        );
        // Save writes 0 for a missing date, and here 0 leaves the component off. That matters
        // beyond the value: SeasonStart refuses a season that has an end date, which is how one
        // that has ended stays ended.
        if (dates[$"{id}.Start"] is not 0 and var start)
            pass.AddBattlePassPlayerStartDate(start);
        if (dates[$"{id}.End"] is not 0 and var end)
            pass.AddBattlePassPlayerEndDate(end);
        pass.wasBattlePassActiveLastSession = flags[$"{id}.WasActiveLastSession"];
        pass.areBattlePassAllRewardsClaimed = flags[$"{id}.AllRewardsClaimed"];
        pass.isBattlePassScreenSeen = seen[$"{id}_WasMainScreenSeenKey"];
        pass.isBattlePassLastChanceSeen = seen[$"{id}_WasLastChanceSeenKey"];
        if (booster.Has(BoosterKey(id)))
            pass.AddBattlePassTokensBoosterPurchaseDate(
                DateTime.UnixEpoch.AddSeconds(booster[BoosterKey(id)])
            );
        pass.AddSpecialBlockRemainingMoves(
            Store.GetInt(RemainingMovesKey(id), config.TokenBlockFrequency)
        );
    }

    /// <summary>Writes all but the rewards.</summary>
    public static void Save(this BattlePassEntity pass)
    {
        var id = pass.battlePassId.Value;
        Store.SetInt($"{id}_TokenAmount", pass.battlePassTokenAmount.Value);
        Store.SetInt($"BattlePass.{id}.Level", pass.battlePassLevel.Value);
        Store.SetInt(RemainingMovesKey(id), pass.specialBlockRemainingMoves.Value);
        dates[$"{id}.Start"] = pass.hasBattlePassPlayerStartDate
            ? pass.battlePassPlayerStartDate.Value
            : 0;
        dates[$"{id}.End"] = pass.hasBattlePassPlayerEndDate
            ? pass.battlePassPlayerEndDate.Value
            : 0;
        // Written from the present state, but read back by Load as the state of the last session.
        // Load doesn't set isBattlePassActive itself, so a Save before the season is taken up
        // again stores false.
        flags[$"{id}.WasActiveLastSession"] = pass.isBattlePassActive;
        flags[$"{id}.AllRewardsClaimed"] = pass.areBattlePassAllRewardsClaimed;
        seen[$"{id}_WasMainScreenSeenKey"] = pass.isBattlePassScreenSeen;
        seen[$"{id}_WasLastChanceSeenKey"] = pass.isBattlePassLastChanceSeen;
        // Without a purchase date nothing is written, and one saved earlier stays. Load goes by
        // whether the key exists, not by a 0 as with the dates.
        if (pass.hasBattlePassTokensBoosterPurchaseDate)
            booster[BoosterKey(id)] = (
                pass.battlePassTokensBoosterPurchaseDate.Value - DateTime.UnixEpoch
            ).TotalSeconds;
    }

    public static RewardState LoadState(BattlePassEntity reward) => states[StateOf(reward)];

    public static void SaveState(BattlePassEntity reward) =>
        states[StateOf(reward)] = reward.battlePassRewardState.Value;

    /// <summary>Coins that the player has got because the reward itself was of no use any more.</summary>
    public static int LoadCoinsInstead(BattlePassEntity reward) =>
        coinsInstead[KeyOf(reward, "Coins")];

    /// <summary>
    /// Zero or less writes nothing and leaves an amount saved before as it is.
    /// </summary>
    public static void SaveCoinsInstead(BattlePassEntity reward, int coins)
    {
        if (coins > 0)
            coinsInstead[KeyOf(reward, "Coins")] = coins;
    }

    static string StateOf(BattlePassEntity reward) => KeyOf(reward, "State");

    /// <summary>
    /// The track goes in as its number, so renumbering BattlePassTrackType would part rewards from
    /// what was saved for them. Level 3 on the track numbered 1 of "Easter2027" gives
    /// "Easter2027.1.Reward.3.State".
    /// </summary>
    static string KeyOf(BattlePassEntity reward, string what) =>
        FormattableString.Invariant(
            $"{reward.battlePassId.Value}.{(int)reward.battlePassType.Value}.Reward.{reward.battlePassRewardLevel.Value}.{what}"
        );

    static string RemainingMovesKey(string id) => $"{id}_RemainingMovesToSpawnSpecialBlock";

    static string BoosterKey(string id) => $"{id}_TokensBoosterPurchaseDate";
}
