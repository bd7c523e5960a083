/*
 * Gives a copy of a colour in which only alpha differs.
 */
namespace Tormel.Engine.Maths;

public static class ColorExtension
{
    public static Color WithA(this Color color, float alpha) => color with { A = alpha };
}
