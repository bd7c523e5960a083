namespace Tormel.Game.Features.League.Week;

/// <summary>The leagues from the lowest up. Saved by number.</summary>
public enum LeaderboardLeagueType
{
    Bronze = 0,
    Silver = 1,
    Gold = 2,
    Emerald = 3,
    Ruby = 4,
    Diamond = 5,
}
