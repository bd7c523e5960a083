namespace Tormel.Library.Maths;

/// <summary>The least that a random choice needs.</summary>
public interface IRandomGenerator
{
    int NewInt();
    int NewInt(int minInclusive, int maxExclusive);

    /// <summary>From 0 to 1.</summary>
    float NewFloat();

    float NewFloat(float minInclusive, float maxInclusive);
}

/// <summary>Draws from whichever source the function names at the moment, such as that of the running game.</summary>
public sealed class CorvaneRandomServiceRandomGenerator(Func<IRandomService> randomService)
    : IRandomGenerator
{
    public int NewInt() => randomService().Int();

    public int NewInt(int minInclusive, int maxExclusive) =>
        randomService().Int(minInclusive, maxExclusive);

    public float NewFloat() => randomService().Float();

    public float NewFloat(float minInclusive, float maxInclusive) =>
        randomService().Float(minInclusive, maxInclusive);
}

/// <summary>Has a row of its own, the same for the same seed.</summary>
public sealed class SeedRandomGenerator(int seed) : IRandomGenerator
{
    readonly RandomService random = new(seed);

    public int NewInt() => random.Int();

    public int NewInt(int minInclusive, int maxExclusive) => random.Int(minInclusive, maxExclusive);

    public float NewFloat() => random.Float();

    public float NewFloat(float minInclusive, float maxInclusive) =>
        random.Float(minInclusive, maxInclusive);
}

public static class RandomServiceExtensions
{
    /// <summary>Below the upper corner in both directions.</summary>
    public static Vector2Int Vector2Int(
        this IRandomService random,
        Vector2Int min,
        Vector2Int max
    ) => new(random.Int(min.X, max.X), random.Int(min.Y, max.Y));

    public static CardinalDirection Direction(this IRandomService random) =>
        (CardinalDirection)random.Int(0, 4);
}
