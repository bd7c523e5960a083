using System.Numerics;

namespace Tormel.Engine.Maths;

/// <summary>An upright rectangle; y grows upwards, as on the screen.</summary>
public readonly record struct Rect(float X, float Y, float Width, float Height)
{
    public float MinX => X;
    public float MinY => Y;
    public float MaxX => X + Width;
    public float MaxY => Y + Height;
    public Vector2 Size => new(Width, Height);
    public Vector2 Center => new(X + Width / 2, Y + Height / 2);

    public bool Contains(Vector2 p) => p.X >= MinX && p.X < MaxX && p.Y >= MinY && p.Y < MaxY;

    public bool Overlaps(Rect other) =>
        MinX < other.MaxX && other.MinX < MaxX && MinY < other.MaxY && other.MinY < MaxY;
}

/// <summary>An upright rectangle of whole cells; its upper edges lie outside. Sizes below zero reach back from its corner.</summary>
public readonly record struct RectInt(int X, int Y, int Width, int Height)
{
    public int MinX => Math.Min(X, X + Width);
    public int MinY => Math.Min(Y, Y + Height);
    public int MaxX => Math.Max(X, X + Width);
    public int MaxY => Math.Max(Y, Y + Height);

    public bool Contains(Vector2Int p) => p.X >= MinX && p.X < MaxX && p.Y >= MinY && p.Y < MaxY;
}
