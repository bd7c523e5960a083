using Tormel.Scenes.Life;

namespace Tormel.Balance;

/// <summary>A season in the real game, day after day from an empty save: it should neither be full in a week nor never.</summary>
static class DaysBalance
{
    const double LongDay = 45;
    const int Months = 60;
    const int FourWeeks = 28;

    /// <summary>Percent of a season that isn't full at its end.</summary>
    const int Never = 999;

    /// <summary>When somebody begins who has won so many levels before.</summary>
    static readonly (string Name, DateTime FirstDay, int Won)[] seasons =
    [
        ("The summer", Evening(6, 3), 0),
        ("February", Evening(2, 1), 100),
        ("October", Evening(10, 10), 100),
    ];

    /// <summary>Minutes a day, and how much of them goes to the main track.</summary>
    static readonly (double Minutes, double Share)[] players = [(10, 0.8), (LongDay, 0.65)];

    static DateTime Evening(int month, int day) =>
        new(2030, month, day, 17, 0, 0, DateTimeKind.Utc);

    /// <summary>The first weeks and all that pays in them, from an empty save.</summary>
    public static IEnumerable<Finding> PlayMonths()
    {
        foreach (var (minutes, share) in players)
        {
            using var player = new PlayerOfDays(seed: 5, "content", share);
            var (toBuy, left) = (0, 0);
            for (var day = 1; day <= Months && player.Faults.Count == 0; day++)
            {
                left = player.Play(day, minutes).SkinsToBuy;
                if (day <= FourWeeks)
                    toBuy = left;
            }
            yield return new(
                $"{minutes} minutes a day: skins left to save for after four weeks",
                toBuy,
                1,
                int.MaxValue,
                Where: $"{left} at the end"
            );
            yield return new(
                $"{minutes} minutes a day: coins astray and other faults in {Months} days",
                player.Faults.Count,
                0,
                0,
                Where: string.Join('\n', player.Faults)
            );
        }
    }

    public static IEnumerable<Finding> PlaySeasons() =>
        from season in seasons
        from player in players
        select Play(season.Name, season.FirstDay, season.Won, player.Minutes, player.Share);

    static Finding Play(string name, DateTime firstDay, int won, double minutes, double share)
    {
        using var player = new PlayerOfDays(seed: 5, "content", share, won, firstDay);
        var (first, last, day, isFull) = (0, 0, 0, false);
        while (!isFull && (first == 0 || day < last) && player.Faults.Count == 0)
        {
            var end = player.Play(++day, minutes);
            if (first == 0 && end.Season != "")
                (first, last) = (day, day + end.SeasonDays);
            isFull = first > 0 && end.SeasonLeft == 0;
        }
        foreach (var fault in player.Faults)
            Console.Error.WriteLine(fault);
        return new(
            $"{name}'s season, {minutes} minutes a day: full after",
            isFull ? 100.0 * (day - first) / (last - first) : Never,
            minutes < LongDay ? 0 : 50,
            100,
            " %",
            $"days {first} to {last}: {day}; {string.Join(", ", player.Tokens)}"
        );
    }
}
