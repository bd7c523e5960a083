namespace Tormel.Game.Features.League.Week;

/// <summary>Places won and lost in a league without an end: from the first number to below the second.</summary>
public sealed record OssweekEndlessLeagueAttribute(
    Vector2Int MinMaxRankIncreasePerMove,
    Vector2Int MinMaxRankIncreasePerLevelComplete,
    Vector2Int MinMaxRankDecreasePerLevelFail
);
