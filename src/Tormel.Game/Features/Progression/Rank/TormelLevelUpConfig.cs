namespace Tormel.Game.Features.Progression.Rank;

[Config("TormelLevelUp")]
public interface ITormelLevelUpConfig
{
    /// <summary>Cleared blocks fill a bar, and a full bar is a rank.</summary>
    [Remote]
    bool EnableNormalLevelUp { get; }

    /// <summary>Blocks for a rank when no sets are given.</summary>
    [Remote]
    int NumberOfBlocksToLevelUp { get; }

    /// <summary>Blocks for the ranks, in sets, as JSON text; empty = none.</summary>
    [Remote]
    string BlocksNeededToLevelUpSets { get; }

    /// <summary>First level with the bar, counted from 1.</summary>
    [Remote]
    int LevelToUnlockLevelUp { get; }

    /// <summary>Coins for a rank without another reward, at least.</summary>
    int FallBackRewardMinCoins { get; }

    /// <summary>They stay below this.</summary>
    int FallBackRewardMaxCoins { get; }

    /// <summary>What a rank brings besides.</summary>
    LevelUpReward[] RewardsPerLevel { get; }
    string CurrencyRewardIcon { get; }
}
