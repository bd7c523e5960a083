namespace Tormel.Game.Blocks.Taps;

/// <summary>
/// Who takes a tap on a block: the first rule in order that says so. If none does, the block flies. Orders: 10 the tool in the
/// player's hand, 20 the running mode, 30 blocks that a tap collects or opens. Whoever only wants to know of taps listens to
/// <see cref="ClickedBlockComponent"/>, and finds everything done.
/// </summary>
public static class TapRules
{
    static readonly List<(int Order, Func<GameEntity, bool> Takes)> rules = [];

    static TapRules() => Statics.OnReset(Forget);

    /// <param name="takes">Does with the block what a tap on it means; false leaves the tap to the others.</param>
    public static void Add(int order, Func<GameEntity, bool> takes)
    {
        var place = rules.FindIndex(other => other.Order > order);
        rules.Insert(place < 0 ? rules.Count : place, (order, takes));
    }

    internal static void Forget() => rules.Clear();

    internal static bool Take(GameEntity block) => rules.Exists(rule => rule.Takes(block));
}
