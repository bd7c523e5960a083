using System.Numerics;

namespace Tormel.Engine.Maths;

public class RandomService(int seed) : IRandomService
{
    const string Chars = "ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789";

    // With a seed, the platform's generator gives the same row on every machine and release.
    readonly Random random = new(seed);

    static RandomService() => Statics.OnReset(() => Game = App = View = null!);

    /// <summary>Decides what happens in the rules.</summary>
    public static IRandomService Game { get; set; } = null!;

    /// <summary>Decides for the application, and seeds every new <see cref="Game"/>.</summary>
    public static IRandomService App { get; set; } = null!;

    /// <summary>Varies what is only seen.</summary>
    public static IRandomService View { get; set; } = null!;

    /// <summary>Creates the three shared sources; the same seed replays the same game.</summary>
    public static (
        IRandomService App,
        IRandomService Game,
        IRandomService View
    ) CreateRandomServices(int? seed = null)
    {
        var seeds = seed is { } value ? new Random(value) : new Random();
        App = new RandomService(seeds.Next());
        View = new RandomService(seeds.Next());
        Game = new RandomService(seeds.Next());
        return (App, Game, View);
    }

    public virtual bool Bool(float chance) => Float() < chance;

    public virtual int Int() => random.Next();

    public virtual int Int(int maxValue) => random.Next(maxValue);

    public virtual int Int(int minValue, int maxValue) => random.Next(minValue, maxValue);

    public virtual int Sign() => random.Next(0, 2) == 1 ? 1 : -1;

    public virtual float Float() => (float)random.NextDouble();

    public virtual float Float(float minValue, float maxValue) =>
        (maxValue - minValue) * Float() + minValue;

    public virtual T Element<T>(IReadOnlyList<T> elements) => elements[Int(0, elements.Count)];

    public virtual Vector2 Vector2(Vector2 min, Vector2 max) =>
        new(Float(min.X, max.X), Float(min.Y, max.Y));

    public virtual Vector3 Vector3(Vector3 min, Vector3 max) =>
        new(Float(min.X, max.X), Float(min.Y, max.Y), Float(min.Z, max.Z));

    public virtual T Enum<T>()
        where T : struct, Enum => Element(System.Enum.GetValues<T>());

    public virtual string String(int length = 16)
    {
        var text = new char[Math.Max(0, length)];
        for (var i = 0; i < text.Length; i++)
            text[i] = Chars[Int(0, Chars.Length)];
        return new(text);
    }
}
