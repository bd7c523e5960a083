using Tormel.Game.BattlePass.Rewards;

namespace Tormel.Game.BattlePass.Season;

/// <summary>One level of the pass: its price in tokens and what both tracks give.</summary>
public sealed record BattlePassLevelConfig(
    int LevelUpCost,
    IBattlePassRewardConfiguration? Free,
    IBattlePassRewardConfiguration? Premium
);
