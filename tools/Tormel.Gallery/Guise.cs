namespace Tormel.Gallery;

/// <summary>In which theme, with which texts and in which block skin things are looked at.</summary>
sealed record Guise(string Name, bool IsDark = false, bool HasLongTexts = false, string Skin = "")
{
    public static Guise Light { get; } = new("light");

    public static Guise Dark { get; } = new("dark", IsDark: true);

    public static IReadOnlyList<Guise> All { get; } =
    [Light, Dark, new("long", HasLongTexts: true)];

    public Guise Next =>
        All[(All.Index().First(entry => entry.Item == this).Index + 1) % All.Count];
}
