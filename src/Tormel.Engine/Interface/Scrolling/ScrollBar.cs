using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pointing;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Scrolling;

/// <summary>Shows where a scroll view stands, and can be dragged. It is away when everything fits.</summary>
public sealed class ScrollBar : Element, IDrag
{
    const float Thickness = 10;
    const float Grip = 28;

    readonly ScrollView view;
    readonly bool isHorizontal;

    /// <summary>For all scroll views; the theme sets it.</summary>
    public static Color Color { get; set; } = Color.Hex(0x8D85B8, 0.5f);

    internal ScrollBar(ScrollView view, bool isHorizontal)
        : base("scroll bar", view)
    {
        this.view = view;
        this.isHorizontal = isHorizontal;
        CatchesPointer = true;
        AnchorMin = isHorizontal ? Vector2.Zero : Vector2.UnitX;
        AnchorMax = isHorizontal ? Vector2.UnitX : Vector2.One;
        Pivot = Vector2.UnitX;
        SizeDelta = isHorizontal ? new(0, Grip) : new(Grip, 0);
        view.Scrolled += Redraw;
    }

    public void OnDrag(PointerEvent pointer)
    {
        var step = isHorizontal ? pointer.Delta.X : -pointer.Delta.Y;
        var track = view.Length(view.Size);
        var offset = view.Offset + step / track * view.Length(view.Content.Size);
        view.ScrollTo(offset, 0);
    }

    protected internal override bool Contains(Vector2 point) =>
        view.Range > 0 && base.Contains(point);

    protected override void Draw(SKCanvas canvas)
    {
        var range = view.Range;
        if (range <= 0)
            return;
        var track = view.Length(view.Size) - 2 * Thickness;
        var length = Math.Max(60, track * view.Length(view.Size) / view.Length(view.Content.Size));
        var at = Thickness + (track - length) * Math.Clamp(view.Offset / range, 0, 1);
        var aside = Grip - Thickness * 1.5f;
        var bar = isHorizontal
            ? Shapes.Box(at, aside, length, Thickness)
            : Shapes.Box(aside, at, Thickness, length);
        canvas.FillBox(bar, Thickness / 2, Color);
    }
}
