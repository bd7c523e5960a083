using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>Levels that belong to a month, or come into the game with it.</summary>
/// <param name="Month">From 1 to 12.</param>
public sealed record DailyChallengesLevelPool(int Year, int Month, PrefixedLevelSet Levels)
{
    public DateTime Date => new(Year, Month, 1);
}
