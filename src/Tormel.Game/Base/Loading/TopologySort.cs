namespace Tormel.Game.Base.Loading;

/// <summary>Puts things in an order in which each comes after all that it needs.</summary>
public static class TopologySort
{
    /// <exception cref="RecursiveDependencyException">Two things need each other.</exception>
    public static T[] GetOrder<T>(IReadOnlyCollection<T> items, Func<T, IEnumerable<T>> needs)
        where T : notnull
    {
        var order = new List<T>(items.Count);
        var finished = new HashSet<T>();
        var path = new Stack<T>();
        foreach (var item in items)
            Visit(item);
        return [.. order];

        void Visit(T item)
        {
            if (path.Contains(item))
                throw RecursiveDependencyException.Of(item, path);
            if (finished.Contains(item))
                return;
            path.Push(item);
            foreach (var needed in needs(item))
                Visit(needed);
            path.Pop();
            finished.Add(item);
            order.Add(item);
        }
    }
}
