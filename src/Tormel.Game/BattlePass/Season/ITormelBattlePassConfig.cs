namespace Tormel.Game.BattlePass.Season;

/// <summary>The rules of one season, and where its tokens come from.</summary>
public interface ITormelBattlePassConfig : IBattlePassConfig
{
    /// <summary>Goals of the day bring tokens.</summary>
    bool ReceiveTokensFromDailyReward { get; }
    int TokenFromDailyRewardCompleteMin { get; }
    int TokenFromDailyRewardCompleteMax { get; }

    /// <summary>A won challenge of the day brings tokens.</summary>
    bool ReceiveTokensFromDailyChallenge { get; }
    int TokenFromDailyChallengeCompleteMin { get; }
    int TokenFromDailyChallengeCompleteMax { get; }

    /// <summary>Blocks of the main track hold tokens.</summary>
    bool SpawnTokenBlocks { get; }
    int TokenFromBlockMin { get; }
    int TokenFromBlockMax { get; }

    /// <summary>Cleared blocks until the next one with tokens.</summary>
    [Remote]
    int TokenBlockFrequency { get; }

    /// <summary>One more than this may come in a day.</summary>
    int TokenBlockDailyCap { get; }

    /// <summary>The model of such a block.</summary>
    string TokenBlockPrefab { get; }

    /// <summary>Part of the saved key that counts the day's blocks.</summary>
    string TokenBlockDailyCapKey { get; }
}
