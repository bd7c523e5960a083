namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>Months that were put together by hand, in their order. Each day has the level of its number.</summary>
public sealed record MonthConfigSet(string Key, DailyChallengesLevelPool[] MonthsData);
