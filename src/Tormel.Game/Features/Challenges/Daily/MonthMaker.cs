using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>
/// Finds the levels of each month. The first months are written down, the later ones are drawn: alike on every machine and
/// at every start, since each month is a seed of its own.
/// </summary>
sealed class MonthMaker(ITormelDailyChallengesConfig config)
{
    readonly Dictionary<string, DailyChallengeLevelData> levels = [];

    /// <summary>All months up to that of the day.</summary>
    public List<DailyChallengeMonthData> MakeUpTo(DateTime day)
    {
        var months = config.GetActiveSet().MonthsData.Select(Write).ToList();
        // On a clock that stands before them all, the first month has to do.
        if (day < months[0].DateTime)
            return
            [
                Month(
                    day.AddDays(1 - day.Day),
                    [.. months[0].DailyChallenges.Take(DateTime.DaysInMonth(day.Year, day.Month))]
                ),
            ];
        for (
            var next = months[^1].DateTime.AddMonths(1);
            next <= day;
            next = months[^1].DateTime.AddMonths(1)
        )
            months.Add(Draw(next, months));
        return months;
    }

    DailyChallengeMonthData Write(DailyChallengesLevelPool month) =>
        Month(month.Date, LevelsOf(month.Levels));

    DailyChallengeMonthData Draw(DateTime month, List<DailyChallengeMonthData> before)
    {
        var kept = before
            .TakeLast(config.MonthCountToRemoveFromLevelPool)
            .SelectMany(static past => past.DailyChallenges);
        var own = Pool(pool => pool.Date == month);
        var known = Pool(pool => pool.Date < month).Except(own).ToList();
        var general = known.Except(kept).ToList();
        var random = new RandomService(month.Year * 100 + month.Month);
        var days = new List<DailyChallengeLevelData>();
        while (days.Count < DateTime.DaysInMonth(month.Year, month.Month))
        {
            // Too few levels: then rather one of last month than the same one twice.
            if (own.Count + general.Count == 0)
                general = [.. known.Except(days)];
            var source = own.Count > 0 ? own : general;
            var index = random.Int(0, source.Count);
            days.Add(source[index]);
            source.RemoveAt(index);
        }
        return Month(month, days);
    }

    DailyChallengeMonthData Month(
        DateTime month,
        IReadOnlyList<DailyChallengeLevelData> challenges
    ) => new(month, config.Trophies[month.Month - 1], config.RewardSteps, challenges);

    List<DailyChallengeLevelData> Pool(Predicate<DailyChallengesLevelPool> isWanted) =>
        [
            .. config
                .LevelPool.Where(pool => isWanted(pool))
                .OrderBy(static pool => pool.Date)
                .SelectMany(pool => LevelsOf(pool.Levels))
                .Distinct(),
        ];

    /// <summary>A level that stands in several sets is the same one.</summary>
    List<DailyChallengeLevelData> LevelsOf(PrefixedLevelSet set)
    {
        var found = new List<DailyChallengeLevelData>();
        for (var i = 0; i < set.LevelCount; i++)
        {
            var path = set.GetLevelName(i);
            if (!levels.TryGetValue(path, out var level))
                levels[path] = level = new(
                    config.Difficulties[i % config.Difficulties.Length],
                    new(path),
                    i + 1
                );
            found.Add(level);
        }
        return found;
    }
}
