using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>Darkens the window but for one rectangle, and lets presses through only there.</summary>
public sealed class Spotlight : Element
{
    public Color Color { get; set; } = Color.Hex(0x17124A, 0.7f);
    public float Radius { get; set; } = 48;

    /// <summary>The rectangle that stays free, in screen points; null = none.</summary>
    public Rect? Hole
    {
        get;
        set => SetLook(ref field, value);
    }

    public Spotlight(Node? parent = null)
        : base("spotlight", parent)
    {
        CatchesPointer = true;
        Fill();
    }

    protected override float Bleed => 10_000;

    protected internal override bool Contains(Vector2 point) =>
        Hole is not { } hole || !hole.Contains(ToScreenPoint(point));

    protected override void Draw(SKCanvas canvas)
    {
        var all = Shapes.Box(-Bleed, -Bleed, 2 * Bleed, 2 * Bleed);
        if (Hole is not { } hole)
        {
            canvas.DrawRect(all, Paints.Fill(Color));
            return;
        }
        var own = ScreenRect;
        var free = Shapes.Box(hole.MinX - own.MinX, own.MaxY - hole.MaxY, hole.Width, hole.Height);
        using var outside = new SKRoundRect(all);
        using var inside = new SKRoundRect(free, Radius);
        canvas.DrawRoundRectDifference(outside, inside, Paints.Fill(Color));
    }

    Vector2 ToScreenPoint(Vector2 point)
    {
        var own = ScreenRect;
        return new(own.MinX + point.X, own.MaxY - point.Y);
    }
}
