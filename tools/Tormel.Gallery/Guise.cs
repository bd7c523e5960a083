namespace Tormel.Gallery;

/// <summary>In which theme, and with which texts, previews are looked at.</summary>
sealed record Guise(string Name, bool IsDark = false, bool HasLongTexts = false)
{
    public static Guise Light { get; } = new("light");

    public static IReadOnlyList<Guise> All { get; } =
    [Light, new("dark", IsDark: true), new("long", HasLongTexts: true)];

    public Guise Next =>
        All[(All.Index().First(entry => entry.Item == this).Index + 1) % All.Count];
}
