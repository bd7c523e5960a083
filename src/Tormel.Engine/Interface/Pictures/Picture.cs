/*
 * Looks its sprite up by name whenever it measures or draws, and shows nothing while the name has
 * none. From construction until Destroyed it listens to the book, and it measures and draws again
 * when its own name gets another picture. Drawing fits the sprite into Size, centres it and clips
 * the canvas first when only a part is to be seen.
 */
using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Interface.Drawing;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;

namespace Tormel.Engine.Interface.Pictures;

public enum Filling
{
    Upwards,
    Sideways,

    /// <summary>Clockwise from the top.</summary>
    Round,
}

/// <summary>Shows an icon or a picture by its name, as large as fits and never stretched.</summary>
public class Picture : Element
{
    readonly UserInterface ui = Host.Current.Interface;

    SpriteBook Book => ui.Sprites;

    public string Sprite
    {
        get;
        set => SetContent(ref field, value);
    } = "";

    public Color Color
    {
        get;
        set => SetLook(ref field, value);
    } = Color.White;

    /// <summary>The colour that is drawn.</summary>
    protected virtual Color DrawnColor => Color;

    /// <summary>The way in which it fills.</summary>
    public Filling Filling
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <summary>How much of it is seen.</summary>
    public float Filled
    {
        get;
        set
        {
            field = Math.Clamp(value, 0, 1);
            Redraw();
        }
    } = 1;

    public Picture(string sprite = "", Node? parent = null)
        : base("picture", parent)
    {
        Sprite = sprite;
        // The book refers to this element from here on, until Destroyed takes the handler off
        // again.
        Book.Changed += SpriteChanged;
    }

    protected override Vector2 Measure(float width) =>
        Book.Find(Sprite)?.NativeSize ?? Vector2.Zero;

    protected override void Draw(SKCanvas canvas)
    {
        if (Book.Find(Sprite) is not { } sprite || Filled == 0)
            return;
        var native = sprite.NativeSize;
        // The smaller ratio wins: a sprite of 100 x 50 in 200 x 200 gets min(2, 4) = 2, so it is
        // 200 x 100 with 50 free above and below.
        var scale = Math.Min(Size.X / native.X, Size.Y / native.Y);
        var size = native * scale;
        var corner = (Size - size) / 2;
        var area = Shapes.Box(corner.X, corner.Y, size.X, size.Y);
        if (Filled < 1)
            Clip(canvas, area);
        sprite.DrawOften(canvas, area, DrawnColor, ui.Screen.Scale);
    }

    void Clip(SKCanvas canvas, SKRect area)
    {
        switch (Filling)
        {
            case Filling.Upwards:
                // Filled = 0.25 at a height of 80 leaves the lowest 20.
                canvas.ClipRect(area with { Top = area.Bottom - Filled * area.Height });
                break;
            case Filling.Sideways:
                canvas.ClipRect(area with { Right = area.Left + Filled * area.Width });
                break;
            default:
                using (var slice = new SKPathBuilder())
                {
                    // More than half the diagonal, so the arc itself lies outside of the area and
                    // only the straight edges of the slice cut the picture.
                    var reach = area.Width + area.Height;
                    slice.MoveTo(area.MidX, area.MidY);
                    // Skia counts angles clockwise from the right, so -90 is the top; Filled =
                    // 0.25 sweeps 90 degrees and shows the upper right quarter.
                    slice.ArcTo(
                        Shapes.Box(area.MidX - reach, area.MidY - reach, 2 * reach, 2 * reach),
                        -90,
                        360 * Filled,
                        forceMoveTo: false
                    );
                    slice.Close();
                    using var path = slice.Detach();
                    canvas.ClipPath(path, antialias: true);
                }
                break;
        }
    }

    protected override void Destroyed()
    {
        base.Destroyed();
        Book.Changed -= SpriteChanged;
    }

    void SpriteChanged(string name)
    {
        if (name != Sprite)
            return;
        ContentChanged();
        Redraw();
    }
}
