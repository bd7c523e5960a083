namespace Tormel.Engine.Maths;

public static class FloatExtensions
{
    /// <summary>The nearest whole number; halves go to the even one.</summary>
    public static int ToIntRounded(this float value) => (int)Math.Round((double)value);
}
