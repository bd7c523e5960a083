/*
 * Draws a rounded square filled from one colour to another, with a picture as its child.
 */
using SkiaSharp;

namespace Tormel.Game.Ui.Panels;

/// <summary>A small coloured square with a picture on it.</summary>
public sealed class PictureTile : Element
{
    readonly Color top;
    readonly Color bottom;

    public PictureTile(string picture, Color top, Color bottom, float size = 152)
        : base("picture tile")
    {
        (this.top, this.bottom) = (top, bottom);
        SizeDelta = new(size);
        // The picture is a little larger than the tile: at 152 it measures about 161 and reaches
        // over the edges.
        this.Put(new Picture(picture) { SizeDelta = new(size * 1.06f) });
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), 36, top, bottom);
}
