using SkiaSharp;

namespace Tormel.Engine.Interface.Texts;

public enum FontWeight
{
    Regular,
    Medium,
    Bold,
    Black,
}

/// <summary>The typefaces of the game. Text is measured alike with and without a window.</summary>
public static class Fonts
{
    /// <summary>From one line to the next, as a share of the text's size.</summary>
    public const float LineHeight = 1.2f;

    /// <summary>The game's own family.</summary>
    public const string Standard = "Roboto";

    static SKFont[] fonts = LoadAll(Standard);

    static Fonts() => Statics.OnReset(static () => Family = Standard);

    /// <summary>The family in use. A weight that it lacks is taken from the game's own.</summary>
    public static string Family
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            fonts = LoadAll(value);
        }
    } = Standard;

    /// <summary>One shared font for each weight: use it before the next call.</summary>
    public static SKFont Get(FontWeight weight, float size)
    {
        var font = fonts[(int)weight];
        font.Size = size;
        return font;
    }

    /// <summary>Height of the capitals, by which text is centred.</summary>
    public static float CapHeight(FontWeight weight, float size) =>
        Get(weight, size).Metrics.CapHeight;

    static SKFont[] LoadAll(string family) =>
        [
            .. Enum.GetValues<FontWeight>()
                .Select(weight => new SKFont(
                    Load(family, weight) ?? Load(Standard, weight) ?? SKTypeface.Default
                )
                {
                    Subpixel = true,
                    Edging = SKFontEdging.Antialias,
                    Hinting = SKFontHinting.None,
                }),
        ];

    static SKTypeface? Load(string family, FontWeight weight) =>
        SKTypeface.FromFile(
            Path.Combine(AppContext.BaseDirectory, "fonts", $"{family}-{weight}.ttf")
        );
}
