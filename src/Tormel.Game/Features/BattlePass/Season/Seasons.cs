using System.Globalization;
using Tormel.Game.Base.Tuning;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.BattlePass.Season;

/// <summary>All seasons that there are: each file in `content/seasons` is one.</summary>
public static class Seasons
{
    /// <summary>Comes with a theme that is switched on from outside, whatever the date.</summary>
    const string OfTheme = "Progressive";

    static ScriptableBattlePassConfig[]? all;

    static Seasons() => Statics.OnReset(static () => all = null);

    public static IReadOnlyList<ScriptableBattlePassConfig> All =>
        all ??= [.. Host.Current.Content.List("seasons", "*.json").Order().Select(Read)];

    /// <summary>Each season as it is on at a moment of the player's calendar, or as it comes next.</summary>
    public static IEnumerable<IBattlePassConfig> AsOf(DateTime now) =>
        All.Where(static season =>
                season.EventId != OfTheme || ProgressiveService.IsProgressiveEnabled
            )
            .Select(season => AsOf(season, now));

    /// <summary>A season by its id, such as "Easter2024", whatever the date is.</summary>
    public static IBattlePassConfig? Find(string id)
    {
        foreach (var season in All)
            if (id == season.EventId)
                return season;
            else if (
                id.StartsWith(season.EventId, StringComparison.Ordinal)
                && int.TryParse(
                    id.AsSpan(season.EventId.Length),
                    CultureInfo.InvariantCulture,
                    out var year
                )
            )
                return season.In(year);
        return null;
    }

    static IBattlePassConfig AsOf(ScriptableBattlePassConfig season, DateTime now)
    {
        if (!season.HasLimitedDateRange)
            return season;
        // One that began last year may not be over yet.
        for (var year = now.Year - 1; year <= now.Year; year++)
            if (season.In(year) is var next && next.Start?.Year == year && !IsOver(next, now))
                return next;
        return season.In(season.In(now.Year).Start == null ? now.Year : now.Year + 1);
    }

    static bool IsOver(IBattlePassConfig season, DateTime now) =>
        season.End?.AddSeconds(season.LastChanceDurationSeconds) <= now;

    static ScriptableBattlePassConfig Read(string file)
    {
        var season = TuningFile.Read(
            file,
            TuningFile.PathOf("BattlePass"),
            static values => new ScriptableBattlePassConfig(values)
        );
        season.Update();
        return season;
    }
}
