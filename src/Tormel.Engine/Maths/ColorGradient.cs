namespace Tormel.Engine.Maths;

/// <summary>Colours at equal distances from 0 to 1, blended in between.</summary>
public sealed class ColorGradient(Color[] colors)
{
    public IReadOnlyList<Color> Colors => colors;

    /// <summary>Beyond its ends the gradient goes on in its first and last colour.</summary>
    public Color Evaluate(float t)
    {
        if (colors.Length == 0)
            return Color.White;
        var place = Math.Clamp(t, 0, 1) * (colors.Length - 1);
        var first = Math.Min((int)place, Math.Max(0, colors.Length - 2));
        var next = Math.Min(first + 1, colors.Length - 1);
        return Color.Lerp(colors[first], colors[next], place - first);
    }
}
