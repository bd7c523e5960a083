using System.Diagnostics.CodeAnalysis;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Collections;

/// <summary>Turns a value into another one; false if it can't be.</summary>
public delegate bool TrySelectDelegate<TValue, TResult>(TValue value, out TResult result);

public static class EnumerableExtensions
{
    public static bool TryGetFirst<T>(
        this IEnumerable<T> enumerable,
        Func<T, bool> predicate,
        [MaybeNullWhen(false)] out T element
    )
    {
        foreach (var candidate in enumerable)
        {
            if (!predicate(candidate))
                continue;
            element = candidate;
            return true;
        }
        element = default;
        return false;
    }

    /// <summary>Converts every element, or none if one of them can't be.</summary>
    public static bool TrySelectAll<TValue, TResult>(
        this IEnumerable<TValue> enumerable,
        TrySelectDelegate<TValue, TResult> trySelectDelegate,
        [NotNullWhen(true)] out List<TResult>? results
    )
    {
        results = [];
        foreach (var value in enumerable)
        {
            if (!trySelectDelegate(value, out var result))
            {
                results = null;
                return false;
            }
            results.Add(result);
        }
        return true;
    }

    /// <summary>
    /// That many different elements in random order, or all of them if there are fewer. A single element comes
    /// back whatever the count.
    /// </summary>
    public static IReadOnlyList<T> TakeRandom<T>(
        this IEnumerable<T> sequence,
        int count,
        IRandomService? randomService = null
    )
    {
        var elements = sequence as T[] ?? [.. sequence];
        if (elements.Length == 0)
            throw new IndexOutOfRangeException("List needs at least one entry to call Random()");
        if (elements.Length == 1)
            return elements;
        randomService ??= RandomService.Game;
        var places = new List<int>();
        var repeats = 0;
        // Seeds must go on giving the same choice, so a place drawn before is drawn anew, within reason.
        while (places.Count < count && repeats <= 10 * count)
        {
            var place = randomService.Int(0, elements.Length);
            if (places.Contains(place))
                repeats++;
            else
                places.Add(place);
        }
        return [.. places.Select(place => elements[place])];
    }

    public static IReadOnlyList<T> TakeRandom<T>(
        this IEnumerable<T> sequence,
        int count,
        int seed
    ) => sequence.TakeRandom(count, new RandomService(seed));

    /// <summary>One element; one with twice the weight comes twice as often.</summary>
    public static T TakeRandomWeighted<T>(
        this IReadOnlyList<T> elements,
        Func<T, float> getWeight,
        IRandomService? randomService = null
    )
    {
        if (elements.Count == 0)
            throw new ArgumentException("Nothing to take from.", nameof(elements));
        var left = elements.Sum(getWeight) * (randomService ?? RandomService.Game).Float();
        var last = elements[0];
        foreach (var element in elements)
        {
            var weight = getWeight(element);
            if (weight <= 0)
                continue;
            // Rounding may leave a crumb after the last one: it is the last one's.
            last = element;
            left -= weight;
            if (left <= 0)
                break;
        }
        return last;
    }
}
