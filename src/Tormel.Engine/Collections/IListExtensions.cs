using Tormel.Engine.Maths;

namespace Tormel.Engine.Collections;

/// <summary>Entries of tables that may be asked for beyond their end, and shuffling.</summary>
public static class IListExtensions
{
    /// <summary>The nearest entry there is; the type's default when the list is empty.</summary>
    public static T? GetAtIndexClamped<T>(this IReadOnlyList<T> list, int index) =>
        list.Count == 0 ? default : list[Math.Clamp(index, 0, list.Count - 1)];

    /// <summary>As if the list went round and round; the type's default when it is empty.</summary>
    public static T? GetAtIndexWrapped<T>(this IReadOnlyList<T> list, int index) =>
        list.Count == 0 ? default : list[index.Mod(list.Count)];

    /// <summary>As if the list went on from <paramref name="wrapOffset"/> again after its end.</summary>
    public static T? GetAtIndexWrapped<T>(this IReadOnlyList<T> list, int index, int wrapOffset)
    {
        if (list.Count == 0)
            Log.Error("The list cannot be null or empty.");
        if (index < list.Count)
            return list.GetAtIndexClamped(index);
        var beyond = index - list.Count;
        var length = list.Count - wrapOffset;
        return list.GetAtIndexClamped(wrapOffset + (length == 0 ? beyond : beyond % length));
    }

    /// <summary>Shuffles the list itself, with the rules' own random source if none is given.</summary>
    public static void Shuffle<T>(this IList<T> list, IRandomService? randomService = null)
    {
        randomService ??= RandomService.Game;
        for (var left = list.Count; left > 1; left--)
        {
            var drawn = randomService.Int(left);
            (list[drawn], list[left - 1]) = (list[left - 1], list[drawn]);
        }
    }
}
