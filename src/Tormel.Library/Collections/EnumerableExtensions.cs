using Tormel.Library.Maths;

namespace Tormel.Library.Collections;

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
}

public static class IEnumerableExtensions
{
    /// <summary>The first element with each key.</summary>
    public static IEnumerable<TSource> Distinct<TSource, TKey>(
        this IEnumerable<TSource> source,
        Func<TSource, TKey> keySelector
    ) => source.DistinctBy(keySelector);
}
