namespace Tormel.Library.Levels;

static class RandomDraws
{
    /// <summary>Failed tries after which a generator gives up.</summary>
    public const int MostTries = 5000;

    /// <summary>A number of quarter turns for each axis.</summary>
    public static Vector3Int QuarterTurns(this IRandomService random) =>
        new(random.Int(0, 4), random.Int(0, 4), random.Int(0, 4));
}
