using Tormel.Game.Base.Names;

namespace Tormel.Game.Features.League.Rivals;

/// <summary>Names for the league: people's own ones, and those under which they play.</summary>
public static class LeaderboardNameGenerator
{
    /// <summary>Players in a hundred who go by a handle.</summary>
    const int HandleShare = 30;

    public static string GetName(IRandomService? random = null)
    {
        random ??= RandomService.Game;
        return random.Bool(0.5f)
            ? Choose(random, NameGenerator.Female)
            : Choose(random, NameGenerator.Male);
    }

    /// <param name="gender">A man's name for odd numbers.</param>
    public static string GetName(int gender) =>
        Choose(
            RandomService.Game,
            gender > 0 && gender % 2 == 1 ? NameGenerator.Male : NameGenerator.Female
        );

    static string Choose(IRandomService random, IReadOnlyList<string> names) =>
        random.Int(100) < HandleShare
            ? $"{random.Element(NameGenerator.Handles)}{random.Int(1, 60)}"
            : random.Element(names);
}
