using Tormel.Library.Maths;

namespace Tormel.Library.Collections;

public static class ListExtensions
{
    /// <summary>-1 when there is nothing to go round in.</summary>
    public static int GetIndexWrapped<T>(this IReadOnlyList<T> list, int index) =>
        list.Count == 0 ? -1 : index.Mod(list.Count);

    public static void AddRangeIfDoesNotContain<T>(this List<T> list, IEnumerable<T> collection)
    {
        foreach (var element in collection)
            list.AddIfDoesNotContain(element);
    }

    public static void AddRangeIfNotNull<T>(this List<T> list, IEnumerable<T?> collection) =>
        list.AddRangePredicate(collection!, element => element != null);

    public static void AddRangePredicate<T>(
        this List<T> list,
        IEnumerable<T> collection,
        Func<T, bool> shouldAddPredicate
    ) => list.AddRange(collection.Where(shouldAddPredicate));

    /// <summary>Null stands where an element is of another kind.</summary>
    public static List<TConverted?> CastAll<T, TConverted>(this List<T> list)
        where TConverted : class => list.ConvertAll(element => element as TConverted);

    public static void RemoveAll<T>(this List<T> list, T element) =>
        list.RemoveAll(candidate => Equals(candidate, element));

    /// <summary>No element stays where it was: all places change in one ring.</summary>
    public static void Shuffle<T>(this List<T> list, IRandomGenerator randomGenerator)
    {
        for (var last = list.Count - 1; last > 0; last--)
        {
            var drawn = randomGenerator.NewInt(0, last);
            (list[drawn], list[last]) = (list[last], list[drawn]);
        }
    }

    /// <summary>False when it is there already.</summary>
    public static bool AddIfDoesNotContain<T>(this ICollection<T> list, T element)
    {
        if (list.Contains(element))
            return false;
        list.Add(element);
        return true;
    }

    /// <summary>Puts an element before the first one that it should precede, or at the end.</summary>
    /// <param name="precedes">Asked with the new element and one of the list.</param>
    /// <returns>Where it stands now.</returns>
    public static int InsertByFunc<T>(this List<T> list, T element, Func<T, T, bool> precedes)
    {
        var place = list.FindIndex(existing => precedes(element, existing));
        if (place < 0)
            place = list.Count;
        list.Insert(place, element);
        return place;
    }

    /// <summary>Any element, each as likely as the others.</summary>
    public static T RandomElement<T>(this IReadOnlyList<T> list, IRandomService? rng = null) =>
        (rng ?? RandomService.Game).Element(list);

    /// <summary>Takes the first element out.</summary>
    public static bool TryPop<T>(this IList<T> list, out T? value)
    {
        value = list.Count > 0 ? list[0] : default;
        if (list.Count == 0)
            return false;
        list.RemoveAt(0);
        return true;
    }
}

public static class ReadOnlyListExtensions
{
    public static int ClampIndex<T>(this IReadOnlyList<T> list, int index) =>
        index < 0 ? 0 : Math.Min(index, list.Count - 1);

    public static bool IsLastIndex<T>(this IReadOnlyList<T> list, int index) =>
        index >= 0 && index == list.Count - 1;

    public static bool TryGetClamped<T>(
        this IReadOnlyList<T> list,
        int index,
        [MaybeNullWhen(false)] out T item
    ) => list.TryGet(list.ClampIndex(index), out item);

    /// <summary>The index is 0, not -1, when the item isn't there.</summary>
    public static bool TryGetItemIndex<T>(this IReadOnlyList<T> list, T item, out int index) =>
        list.TryGetItemIndex(candidate => Equals(candidate, item), out index);

    /// <inheritdoc cref="TryGetItemIndex{T}(IReadOnlyList{T}, T, out int)"/>
    public static bool TryGetItemIndex<T>(
        this IReadOnlyList<T> list,
        Func<T, bool> predicate,
        out int index
    )
    {
        for (index = 0; index < list.Count; index++)
            if (predicate(list[index]))
                return true;
        index = 0;
        return false;
    }

    public static bool TryGet<T>(
        this IReadOnlyList<T> list,
        int index,
        [MaybeNullWhen(false)] out T item
    )
    {
        var isInside = index >= 0 && index < list.Count;
        item = isInside ? list[index] : default;
        return isInside;
    }
}
