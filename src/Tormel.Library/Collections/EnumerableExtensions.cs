using Tormel.Library.Maths;

namespace Tormel.Library.Collections;

/// <summary>Turns a value into another one; false if it can't be.</summary>
public delegate bool TrySelectDelegate<TValue, TResult>(TValue value, out TResult result);

public static class EnumerableExtensions
{
    // Whole numbers wrap when they grow too large.

    public static int Product(this IEnumerable<int> source) => source.MultiplyAll();

    public static long Product(this IEnumerable<long> source) => source.MultiplyAll();

    public static float Product(this IEnumerable<float> source) => source.MultiplyAll();

    public static double Product(this IEnumerable<double> source) => source.MultiplyAll();

    public static decimal Product(this IEnumerable<decimal> source) => source.MultiplyAll();

    public static bool None<T>(this IEnumerable<T> enumerable, Func<T, bool> predicate) =>
        !enumerable.Any(predicate);

    /// <summary>The sequence itself when it is a list already.</summary>
    public static IReadOnlyList<T> ToReadOnlyList<T>(this IEnumerable<T> enumerable) =>
        enumerable as IReadOnlyList<T> ?? enumerable.ToArray();

    /// <summary>What the enumerator still has to give.</summary>
    public static IEnumerable<T> ToEnumerable<T>(this IEnumerator<T> enumerator)
    {
        while (enumerator.MoveNext())
            yield return enumerator.Current;
    }

    /// <summary>A new order at each walk.</summary>
    public static IEnumerable<T> OrderByRandom<T>(
        this IEnumerable<T> enumerable,
        IRandomService? rng = null
    )
    {
        rng ??= RandomService.Game;
        return enumerable.OrderBy(_ => rng.Float());
    }

    public static T TakeRandom<T>(this IEnumerable<T> enumerable, IRandomGenerator random)
    {
        var list = enumerable.ToReadOnlyList();
        return list[random.NewInt(0, list.Count)];
    }

    public static T TakeRandom<T>(this IEnumerable<T> enumerable, IRandomService randomService) =>
        enumerable.TakeRandom(new CorvaneRandomServiceRandomGenerator(() => randomService));

    /// <summary>One with twice the weight comes twice as often; the type's default without any.</summary>
    public static T? GetWeightedRandom<T>(
        this IEnumerable<T> collection,
        Func<T, float> weightSelector,
        IRandomService randomService
    )
    {
        var elements = collection.ToReadOnlyList();
        return elements.Count == 0
            ? default
            : elements.TakeRandomWeighted(weightSelector, randomService);
    }

    /// <inheritdoc cref="GetWeightedRandom"/>
    public static T TakeRandomWeighted<T>(
        this IEnumerable<T> enumerable,
        IRandomGenerator random,
        Func<T, float> getWeight
    )
    {
        var elements = enumerable.ToReadOnlyList();
        if (elements.Count == 0)
            throw new InvalidOperationException(
                "This should never happen. No element was selected."
            );
        return elements.TakeRandomWeighted(getWeight, new FractionSource(random));
    }

    /// <inheritdoc cref="GetWeightedRandom"/>
    public static T TakeRandomByWeight<T>(
        this IEnumerable<T> sequence,
        Func<T, float> weightSelector,
        IRandomService? randomService = null
    )
    {
        ArgumentNullException.ThrowIfNull(sequence);
        var elements = sequence.ToArray();
        return elements.Length switch
        {
            0 => throw new ArgumentException(
                "Sequence needs at least one element",
                nameof(sequence)
            ),
            1 => elements[0],
            _ => elements.TakeRandomWeighted(weightSelector, randomService),
        };
    }

    /// <summary>Deals the elements out in turn, as one deals cards. With 0 parts each stands alone.</summary>
    public static IEnumerable<IEnumerable<T>> Split<T>(this IEnumerable<T> list, int parts) =>
        list.Select((element, place) => (Part: parts == 0 ? place : place % parts, element))
            .GroupBy(dealt => dealt.Part, dealt => dealt.element);

    static T MultiplyAll<T>(this IEnumerable<T> source)
        where T : INumber<T> =>
        source.Aggregate(T.One, static (product, factor) => product * factor);

    /// <summary>Lets a bare generator stand in where only a fraction is drawn.</summary>
    sealed class FractionSource(IRandomGenerator random) : RandomService(0)
    {
        public override float Float() => random.NewFloat();
    }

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
        var most = Math.Min(count, elements.Length);
        while (places.Count < most && repeats <= 10L * count)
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
}

public static class IEnumerableExtensions
{
    /// <summary>The first element with each key.</summary>
    public static IEnumerable<TSource> Distinct<TSource, TKey>(
        this IEnumerable<TSource> source,
        Func<TSource, TKey> keySelector
    ) => source.DistinctBy(keySelector);
}
