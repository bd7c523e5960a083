namespace Tormel.Game.Features.Progression.Goals;

/// <summary>What the game remembers of the player's goals.</summary>
public static class GoalsSaves
{
    /// <summary>How often goals of a type were reached, by the type's name.</summary>
    public static readonly PerName<int> Completed = new("Game.Goals.Completed.");

    static readonly PerName<int> type = new("Game.Goals.");
    static readonly PerName<Dictionary<string, int>> state = new("Game.Goals.", []);

    /// <summary>The goal in a place as it was left; nothing where there is none, or one that can't be read.</summary>
    public static (GoalKind Kind, GoalState Start, GoalState End, GoalState Now)? Load(int place)
    {
        var kind = GetKind(place);
        return
            kind != null
            && Read("Start") is { } start
            && Read("End") is { } end
            && Read("State") is { } now
            ? (kind, start, end, now)
            : null;

        GoalState? Read(string part) =>
            SafeJson.TryParse(
                Host.Current.Store.GetString(state.Key($"{place}.{part}")),
                out Dictionary<string, int>? saved
            ) && saved.TryGetValue(kind.Field, out var count)
                ? new(kind, count, saved.GetValueOrDefault("Day"))
                : null;
    }

    /// <summary>What the place asked for last.</summary>
    public static GoalKind? GetKind(int place) =>
        type.Has($"{place}.Type") ? GoalKind.All.ElementAtOrDefault(type[$"{place}.Type"]) : null;

    public static void Write(int place, GoalState start, GoalState end, GoalState now)
    {
        type[$"{place}.Type"] = (int)now.Kind.Type;
        Write(place, "Start", start);
        Write(place, "End", end);
        Write(place, now);
    }

    public static void Write(int place, GoalState now) => Write(place, "State", now);

    /// <summary>The goal is reached. The next one must not be of the same kind, so that stays.</summary>
    public static void Forget(int place) => Host.Current.Store.Delete(state.Key($"{place}.State"));

    static void Write(int place, string part, GoalState value)
    {
        var saved = new Dictionary<string, int> { [value.Kind.Field] = value.Count };
        if (value.Kind.IsDaily)
            saved["Day"] = value.Day;
        state[$"{place}.{part}"] = saved;
    }
}
