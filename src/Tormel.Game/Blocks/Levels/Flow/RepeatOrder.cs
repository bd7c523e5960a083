namespace Tormel.Game.Blocks.Levels.Flow;

/// <summary>
/// Which layouts follow after the last level. Each pass plays every repeated layout once, shuffled within groups so
/// that easy ones still come first, and in the same order after every start of the program.
/// </summary>
public sealed class RepeatOrder
{
    readonly Dictionary<int, int[]> orders = [];

    /// <param name="pass">Counted from 1.</param>
    /// <param name="first">First layout that returns.</param>
    /// <param name="count">Number of layouts that return.</param>
    public int Layout(int pass, int position, int first, int count, int groups)
    {
        if (!orders.TryGetValue(pass, out var order) || order.Length != count)
            orders[pass] = order = Shuffle(pass, first, count, groups);
        return order[position];
    }

    static int[] Shuffle(int pass, int first, int count, int groups)
    {
        int[] order = [.. Enumerable.Range(first, count)];
        var random = new RandomService(pass);
        var size = groups < 1 ? 1 : Math.Max(count / groups, 1);
        for (var start = 0; start < count; start += size)
        {
            for (var k = Math.Min(size, count - start); k >= 2; k--)
            {
                var a = start + random.Int(k);
                var b = start + k - 1;
                (order[a], order[b]) = (order[b], order[a]);
            }
        }
        return order;
    }
}
