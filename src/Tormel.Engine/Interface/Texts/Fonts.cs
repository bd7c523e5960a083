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

    static readonly SKFont[] fonts =
    [
        .. Enum.GetValues<FontWeight>()
            .Select(weight => new SKFont(Load(weight))
            {
                Subpixel = true,
                Edging = SKFontEdging.Antialias,
                Hinting = SKFontHinting.None,
            }),
    ];

    /// <summary>Reads them beside the start: Skia first looks through all fonts of the system.</summary>
    public static void Prepare() => Task.Run(() => Get(FontWeight.Regular, 1));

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

    static SKTypeface Load(FontWeight weight) =>
        SKTypeface.FromFile(Path.Combine(AppContext.BaseDirectory, "fonts", $"Roboto-{weight}.ttf"))
        ?? SKTypeface.Default;
}
