using System.Numerics;
using System.Runtime.InteropServices;

namespace Tormel.Desktop.Rendering;

/// <summary>One model in the scene, as the graphics card reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Instance
{
    /// <summary>Rows of the matrix from the model to the world.</summary>
    public Vector4 PlaceX;
    public Vector4 PlaceY;
    public Vector4 PlaceZ;

    /// <summary>
    /// Size in cells; then 0, or the style of the arrow from 1 on, an eighth more on a ball and a quarter more without a dot
    /// in front. Below 0 it is the height up to which the model is painted.
    /// </summary>
    public Vector4 SizeAndArrow;
    public uint Color;
    public uint Flash;
    public uint ArrowColor;

    /// <summary>Place in the sheet of signs, from 1; its size; the filled share; the width of the rim below 0, or 1 for a card.</summary>
    public Vector4 Sign;
    public uint SignColor;
    public uint FillColor;

    public const int Bytes = 5 * 16 + 5 * 4;

    public readonly Vector3 Size => new(SizeAndArrow.X, SizeAndArrow.Y, SizeAndArrow.Z);

    public readonly Vector3 Position => new(PlaceX.W, PlaceY.W, PlaceZ.W);

    public void Place(in Matrix4x4 world)
    {
        PlaceX = new(world.M11, world.M21, world.M31, world.M41);
        PlaceY = new(world.M12, world.M22, world.M32, world.M42);
        PlaceZ = new(world.M13, world.M23, world.M33, world.M43);
    }
}
