/*
 * Makes changed copies of a colour, and sets the alpha of pictures and labels in place.
 */
using Tormel.Engine.Interface.Pictures;

namespace Tormel.Library.Interface;

public static class ColorExtension
{
    public static Color WithR(this Color color, float value) => color with { R = value };

    public static Color WithG(this Color color, float value) => color with { G = value };

    public static Color WithB(this Color color, float value) => color with { B = value };

    public static Color WithA(this Color color, float value) => color.WithAlpha(value);

    /// <summary>0 is grey, 1 the colour as it is, more makes it stronger.</summary>
    public static Color Saturation(this Color color, float factor)
    {
        // The weights add up to 1, so a grey equals its own light and no factor changes it.
        var light = 0.3f * color.R + 0.59f * color.G + 0.11f * color.B;
        return new(Part(color.R), Part(color.G), Part(color.B), color.A);

        // Scales the distance from light. Pure red has light 0.3, so factor 0.5 gives 0.65, 0.15,
        // 0.15. Nothing is clamped here: factor 2 gives 1.7 and -0.3.
        float Part(float value) => light + (value - light) * factor;
    }
}

public static class ImageExtensions
{
    public static void SetAlpha(this Picture picture, float alpha) =>
        picture.Color = picture.Color.WithAlpha(alpha);

    public static void SetAlpha(this Label label, float alpha) =>
        label.Color = label.Color.WithAlpha(alpha);
}
