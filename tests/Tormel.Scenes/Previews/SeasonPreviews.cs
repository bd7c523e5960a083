using Tormel.Engine;
using Tormel.Game.BattlePass;
using Tormel.Game.BattlePass.Rewards;
using Tormel.Game.BattlePass.Season;
using Tormel.Game.BattlePass.TokenBlocks;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Ui.Views;

namespace Tormel.Scenes.Previews;

/// <summary>The same screens in the clothes of each season.</summary>
static class SeasonPreviews
{
    [Shown]
    public static IEnumerable<Preview> List =>
        [
            .. Each("Valentine", "Easter", "Summer", "August", "Halloween", "Xmas"),
            new("season/first day", static host => OpenScreen(host, "Easter", 0, 12)),
            new("season/complete", static host => OpenScreen(host, "Halloween", 12, 0)),
        ];

    static IEnumerable<Preview> Each(params string[] seasons) =>
        seasons.SelectMany(static season =>
            new Preview[]
            {
                new($"season/{season}", host => OpenScreen(host, season, 4, 14)),
                new($"season/{season} intro", host =>
                    BattlePassService.ShowIntroPopup(Begin(host, season))
                ),
                new($"season/{season} token", host => FindTokens(host, season), 5),
            }
        );

    static void OpenScreen(Host host, string season, int level, int tokens)
    {
        var pass = Begin(host, season);
        pass.ReplaceBattlePassLevel(level);
        pass.ReplaceBattlePassTokenAmount(tokens);
        foreach (var reward in Passes.GetBattlePassRewards(pass.battlePassId.Value).ToArray())
        {
            var ahead = reward.battlePassRewardLevel.Value - level;
            var isFree = reward.battlePassType.Value == BattlePassTrackType.Free;
            reward.ReplaceBattlePassRewardState(
                ahead >= 0 ? RewardState.Locked
                : ahead == -1 || (ahead == -2 && !isFree) ? RewardState.Claimable
                : RewardState.Claimed
            );
        }
        BattlePassService.ShowMainScreen(pass, "open_button");
    }

    static void FindTokens(Host host, string season)
    {
        var pass = Begin(host, season);
        var game = Contexts.sharedInstance.game;
        game.ReplaceTokensForSpecialBlock(7);
        var popup = game.Open<TokenBlockPopup>();
        popup.ReplaceInteractiveCoinMultiplierCoinReward(34);
        popup.ReplaceCurrencyRewardSourceCount(3);
        popup.AddBattlePassBridge(pass);
    }

    static BattlePassContext Passes => Contexts.sharedInstance.battlePass;

    /// <summary>Twelve days before its end.</summary>
    static BattlePassEntity Begin(Host host, string season)
    {
        LevelPopups.Open(host).ReplaceLevelType(LevelService.MainTrack);
        var config = Seasons.All.First(one => one.EventId == season).In(2027);
        var pass = Passes.CreateBattlePassEntity(config);
        pass.isBattlePassActive = true;
        pass.isBattlePassScreenSeen = true;
        pass.ReplaceBattlePassCountdown(TimeSpan.FromHours(12 * 24 + 4).TotalSeconds);
        return pass;
    }
}
