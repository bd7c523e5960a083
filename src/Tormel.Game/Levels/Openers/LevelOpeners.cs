namespace Tormel.Game.Levels.Openers;

/// <summary>
/// Popups that want to open with a level. What explains the level itself opens in any case, one after the other. Else one
/// opens, the first in order that can; the others ask again at the next level. Orders: 10 explanations of the level, 20
/// results that are owed, 30 first introductions, 40 offers of modes, 50 the daily race, 60 offers of challenges.
/// </summary>
public static class LevelOpeners
{
    const int Explains = 10;

    static readonly List<Opener> openers = [];

    static LevelOpeners() => Statics.OnReset(Clear);

    public static void Add(int order, Func<bool> canOpen, Action open)
    {
        var place = openers.FindIndex(other => other.Order > order);
        openers.Insert(place < 0 ? openers.Count : place, new(order, canOpen, open));
    }

    /// <summary>Whether a level is the start or comes every so many after it; an interval of 0 means the start alone.</summary>
    public static bool EveryNth(int level, int start, int interval) =>
        level.IsInIntervalSequence(start, interval);

    /// <summary>Whether a count that may jump has passed a multiple of the step.</summary>
    public static bool Crossed(int before, int after, int step) =>
        step > 0 && after / step > before / step;

    /// <summary>All that explain the present level. Each is asked when its turn comes.</summary>
    internal static IEnumerable<Action> Explanations =>
        openers
            .FindAll(static opener => opener.Order <= Explains)
            .Where(static opener => opener.CanOpen())
            .Select(static opener => opener.Open);

    internal static void OpenOne() =>
        openers.Find(static opener => opener.Order > Explains && opener.CanOpen())?.Open();

    internal static void Clear() => openers.Clear();

    sealed record Opener(int Order, Func<bool> CanOpen, Action Open);
}
