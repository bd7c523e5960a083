/*
 * Plays the builder's first islands with several seeds and yields findings with the range each
 * value should lie in. One set of runs has no favourite and gives the longest time without news
 * for each island; a second favours the duplicator and gives the shortest total time.
 */
using System.Globalization;
using Tormel.Scenes.Builder;

namespace Tormel.Balance;

/// <summary>The first world of the builder: there is always something new to look forward to, and no helper who spoils it.</summary>
static class BuilderBalance
{
    const int Runs = 4;

    /// <summary>The longest time without anything new, in minutes.</summary>
    static readonly (string Name, double Desert)[] islands =
    [
        ("Clover Landing", 5),
        ("Reedwater", 7),
        ("Bramble Ridge", 8),
    ];

    public static IEnumerable<Finding> Play()
    {
        // These runs serve twice: for the islands, and as the comparison shown beside the
        // duplicator's finding. The worst run counts for each island.
        var all = Play(favourite: null);
        foreach (var (i, (name, desert)) in islands.Index())
            yield return new(
                $"{name}: longest time without anything new",
                all.Max(diary => diary.Islands[i].Desert),
                0,
                desert,
                Where: $"lasts {Range(all.Select(diary => diary.Islands[i].Length))} minutes"
            );
        // The fastest run counts here, so no seed may finish in under 95 minutes.
        var spoilt = Play(BuilderPace.Duplicator);
        yield return new(
            "First world with the duplicator as often as he comes, minutes",
            spoilt.Min(LengthOf),
            95,
            int.MaxValue,
            Where: $"without: {Range(all.Select(LengthOf))}"
        );
    }

    /// <summary>
    /// The seeds are 1 to 4 in both sets, so they differ only in the favourite.
    /// </summary>
    static BuilderDiary[] Play(string? favourite) =>
        [
            .. Enumerable
                .Range(1, Runs)
                .Select(seed => BuilderPace.Play(seed, islands.Length, "content", favourite)),
        ];

    static double LengthOf(BuilderDiary diary) =>
        diary.Islands.Take(islands.Length).Sum(static island => island.Length);

    static string Range(IEnumerable<double> minutes) =>
        string.Create(CultureInfo.InvariantCulture, $"{minutes.Min():0} to {minutes.Max():0}");
}
