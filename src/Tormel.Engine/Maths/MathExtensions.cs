namespace Tormel.Engine.Maths;

public static class MathExtensions
{
    /// <summary>0 when there is nothing to divide by.</summary>
    public static float Divide(float a, float b) => b == 0 ? 0 : a / b;
}
