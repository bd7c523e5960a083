namespace Tormel.Game.Features.BattlePass.Tokens;

/// <summary>How far tokens fill one level of the pass; the level is complete when both levels differ.</summary>
public sealed record BattlePassTokenAwardLevelStep(
    int StartTokenAmount,
    int EndTokenAmount,
    int BeforeAwardLevel,
    int MaxLevel,
    int AfterAwardLevel
);
