using Tormel.Game.Features.BattlePass.Rewards;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>One level of the pass: its price in tokens and what both tracks give.</summary>
public sealed record BattlePassLevelConfig(
    int LevelUpCost,
    IBattlePassRewardConfiguration? Free,
    IBattlePassRewardConfiguration? Premium
);
