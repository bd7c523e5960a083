namespace Tormel.Game.Features.MainTrack.Reports;

/// <summary>A kind of block that stands in the way until it is dealt with.</summary>
/// <param name="Goal">How many a level begins with; levels are counted from 0.</param>
/// <param name="Left">How many are there now.</param>
public sealed record BlockerKind(
    string Id,
    Func<bool> IsEnabled,
    Func<int, int> Goal,
    Func<int> Left
);

/// <summary>What the event log tells of such blocks. Each of their features adds its kind when the game starts.</summary>
public static class BlockerKinds
{
    static readonly SortedList<(int Order, string Id), BlockerKind> kinds = [];

    static BlockerKinds() => Statics.OnReset(kinds.Clear);

    static IEnumerable<BlockerKind> Enabled => kinds.Values.Where(static kind => kind.IsEnabled());

    /// <param name="order">
    /// Ice 10, slime 20, colour reactions 30, rotating blocks 40, locked blocks 50, cages 60. Two of one place stand by name.
    /// </param>
    public static void Add(int order, BlockerKind kind) => kinds[(order, kind.Id)] = kind;

    internal static CorvaneParameter AtStart(int level) =>
        List(Enabled.Select(kind => new BlockerCount(kind.Id, kind.Goal(level))));

    internal static CorvaneParameter AtEnd(int level) =>
        List(Enabled.Select(kind => new BlockerCount(kind.Id, kind.Goal(level), kind.Left())));

    static CorvaneParameter List(IEnumerable<BlockerCount> counts) =>
        ("block_blocker", string.Join(',', counts.Select(SafeJson.ToText)));
}
