namespace Tormel.Game.Builder.Store;

/// <summary>When the thirty days began, in ticks, and the day last seen.</summary>
public sealed record ThirtyDaysHardCurrencyPackDateData(long StartDate, int TodaysIndex);
