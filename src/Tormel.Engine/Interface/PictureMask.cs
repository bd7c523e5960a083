using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface;

/// <summary>
/// Shows what is in it only where a picture has something. A child leaves the mask by moving to another parent.
/// </summary>
public sealed class PictureMask(string picture, Node? parent = null)
    : Element("picture mask", parent)
{
    static readonly SKPaint keep = new() { BlendMode = SKBlendMode.DstIn };

    readonly SpriteBook book = Host.Current.Interface.Sprites;

    protected override void PaintInside(SKCanvas canvas)
    {
        if (book.Find(picture) is not { } sprite)
            return;
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        canvas.SaveLayer(box, null);
        base.PaintInside(canvas);
        canvas.SaveLayer(box, keep);
        sprite.Draw(canvas, box, Color.White);
        canvas.Restore();
        canvas.Restore();
    }
}
