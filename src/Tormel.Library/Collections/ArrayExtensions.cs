/*
 * Offers the searches of `Array` as extension methods, along with a copying removal and lookups
 * that report failure by their result instead of throwing. The lookups by element build on
 * `IndexOf` and `LastIndexOf`, while the one by index leaves its range check to `TryGet`.
 */
namespace Tormel.Library.Collections;

public static class ArrayExtensions
{
    /// <summary>A shorter copy.</summary>
    public static T[] RemoveAt<T>(this T[] source, int index)
    {
        ArgumentOutOfRangeException.ThrowIfNegative(index);
        ArgumentOutOfRangeException.ThrowIfGreaterThanOrEqual(index, source.Length);
        // From [a, b, c], index 1 joins [a] and [c]; for the last index the second part is empty.
        return [.. source[..index], .. source[(index + 1)..]];
    }

    public static void ForEach<T>(this T[] array, Action<T> action) => Array.ForEach(array, action);

    public static int IndexOf<T>(this T[] array, T element) => Array.IndexOf(array, element);

    public static int LastIndexOf<T>(this T[] array, T element) =>
        Array.LastIndexOf(array, element);

    /// <summary>
    /// On failure the index is -1, whereas `TryGetItemIndex` on lists leaves 0.
    /// </summary>
    public static bool TryGetIndexOf<T>(this T[] array, T element, out int index) =>
        (index = array.IndexOf(element)) >= 0;

    public static bool TryGetLastIndexOf<T>(this T[] array, T element, out int index) =>
        (index = array.LastIndexOf(element)) >= 0;

    public static bool TryGetElementAtIndex<T>(
        this IReadOnlyList<T> list,
        int index,
        [MaybeNullWhen(false)] out T element
    ) => list.TryGet(index, out element);
}

public static class DictionaryExtensions
{
    /// <summary>Both in a new one. A key that stands in both is an error.</summary>
    public static Dictionary<TKey, TValue> Combine<TKey, TValue>(
        this Dictionary<TKey, TValue> dictionary,
        Dictionary<TKey, TValue> other
    )
        where TKey : notnull => dictionary.Concat(other).ToDictionary();
}
