namespace Tormel.Library.Maths;

/// <summary>The larger or smaller of two. Where neither is, or one is no number, the second one counts.</summary>
static class Pick
{
    public static float Larger(float a, float b) => a > b ? a : b;

    public static float Smaller(float a, float b) => a < b ? a : b;

    /// <summary>The upper end wins when the two ends are mixed up.</summary>
    public static float Within(float value, float min, float max) =>
        Smaller(value < min ? min : value, max);
}
