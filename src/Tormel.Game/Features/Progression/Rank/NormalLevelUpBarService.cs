using Tormel.Game.Features.Progression.MysteryBox;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>The rank of the player, which rises with every block that leaves.</summary>
public static class NormalLevelUpBarService
{
    /// <summary>Where prizes of a rank come from, for whoever hands them over.</summary>
    public const string Place = "normal_level_up";

    static GameContext Game => Contexts.sharedInstance.game;

    public static bool IsUnlocked =>
        Configs.TormelLevelUp.EnableNormalLevelUp
        && Game.hasCompletedLevels
        && LevelService.CompletedLevels + 1 >= Configs.TormelLevelUp.LevelToUnlockLevelUp;

    /// <summary>Blocks that fill the bar.</summary>
    public static int BlocksNeeded =>
        Math.Max(
            Game.hasNormalLevelNumberOfBlocksNeededToLevelUp
                ? Game.normalLevelNumberOfBlocksNeededToLevelUp.Value
                : Configs.TormelLevelUp.NumberOfBlocksToLevelUp,
            1
        );

    /// <summary>Blocks of the present level fill the bar.</summary>
    public static bool IsLive =>
        IsUnlocked
        && Game.hasLevelType
        && (Game.levelType.Value == LevelService.MainTrack || Game.isRankUpAllowedInOtherModes);

    public static void SaveStartMovesOnRankUp()
    {
        RankSaves.MovesOnThisRank.Value = 0;
        Game.ReplaceAmountOfMovesOnStartRank(
            Game.hasChallengeRemainingMoves ? Game.challengeRemainingMoves.Value : 0
        );
    }

    /// <summary>Owes the player what the present rank brings. Its popup hands it over.</summary>
    public static void PrepareLevelUpReward()
    {
        var rank = Game.userLevelBar.Value;
        var rewards = Array.FindAll(Configs.TormelLevelUp.RewardsPerLevel, r => r.Level == rank);
        if (rewards.Length == 0)
            rewards = [new(0, LevelUpRewardType.Coin)];
        if (Configs.LivesOnMainTrack is { Enabled: true, LifeOnLevelUp: true })
            rewards = [.. rewards, new(0, LevelUpRewardType.Life)];
        Game.ReplaceUserLevelRewards(rewards);
        foreach (var reward in rewards)
            Grants.Owe(new(Place, reward.RewardType, MysteryBoxService.GetCoinReward(), rank));
    }
}
