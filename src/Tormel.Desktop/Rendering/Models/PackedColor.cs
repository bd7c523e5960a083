using Tormel.Engine.Maths;

namespace Tormel.Desktop.Rendering.Models;

/// <summary>Colours as the graphics card reads them: four bytes, red first.</summary>
public static class PackedColor
{
    public static uint Pack(Color color) =>
        Byte(color.R) | Byte(color.G) << 8 | Byte(color.B) << 16 | Byte(color.A) << 24;

    static uint Byte(float part) => (uint)(Math.Clamp(part, 0, 1) * 255 + 0.5f);
}
