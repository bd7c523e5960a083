using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>In which theme, with which texts and in which block skin things are looked at.</summary>
sealed record Guise(string Name, bool IsDark = false, string Language = "English", string Skin = "")
{
    public static Guise Light { get; } = new("light");

    public static Guise Dark { get; } = new("dark", IsDark: true);

    /// <summary>What is drawn unless others are asked for.</summary>
    public static IReadOnlyList<Guise> Usual { get; } =
    [Light, Dark, new("long", Language: LongTexts.Language)];

    public static IReadOnlyList<Guise> All { get; } =
    [
        .. Usual,
        new("german", Language: "German"),
        new("french", Language: "French"),
        new("german-dark", IsDark: true, Language: "German"),
        new("french-dark", IsDark: true, Language: "French"),
    ];

    public bool HasLongTexts => Language == LongTexts.Language;

    public Guise Next =>
        All[(All.Index().First(entry => entry.Item == this).Index + 1) % All.Count];
}
