/*
 * Paints the coloured band at the top of a season's screen. Draw works from back to front: first
 * the hem that hangs below, then the band over its upper part, then the pattern and the glow,
 * clipped to the band. HemPainter fills one outline of teeth several times at different heights,
 * so each layer leaves a strip of the one before visible.
 */
using SkiaSharp;
using Tormel.Game.Features.BattlePass.Season;

namespace Tormel.Game.Features.BattlePass.Screens;

/// <summary>The head of a season's screen: its colours, its sign all over it, and a hem that no other season has.</summary>
sealed class SeasonHeader : Element, IGround
{
    /// <summary>
    /// The sheet and its mist use this too, to begin where the header ends. The hem is not counted
    /// and hangs over the list.
    /// </summary>
    public const float Foot = 470;

    readonly SeasonLook look;
    readonly SpriteBook book = Host.Current.Interface.Sprites;

    public Color Ink => Color.White;
    public Color Ink2 => Color.White;

    public SeasonHeader(SeasonLook look)
        : base("header")
    {
        this.look = look;
        CatchesPointer = true;
        AnchorMin = Vector2.UnitY;
        AnchorMax = Vector2.One;
        Pivot = new(0.5f, 1);
        Height = Foot;
    }

    protected override float Bleed => 180;

    protected override void Draw(SKCanvas canvas)
    {
        var band = new SKRect(0, -80, Size.X, Size.Y);
        canvas.Save();
        // Lets the hem reach 180 below the header, as far as Bleed, and cuts off what is longer.
        canvas.ClipRect(band with { Bottom = Size.Y + 180 });
        if (look.Hem is { } hem)
            new HemPainter(hem, look, Size).Paint(canvas);
        // Without a hem the band has rounded corners; with one they are square, so no gap opens
        // above the outer teeth.
        var radius = look.Hem == null ? 64 : 0;
        canvas.FillBox(band, radius, look.Top, look.Face);
        // Narrows the clip for the pattern and the glow. Restore lifts both clips.
        canvas.ClipBox(band, radius);
        DrawPattern(canvas);
        canvas.Glow(new(Size.X - 242, 250), 330, Color.White.WithAlpha(0.42f));
        canvas.Restore();
    }

    void DrawPattern(SKCanvas canvas)
    {
        // A season whose sign has no sprite gets a plain band.
        if (book.Find(look.Icon) is not { } sign)
            return;
        for (var column = 0; column < 9; column++)
        for (var row = 0; row < 5; row++)
        {
            canvas.Save();
            // Odd rows are shifted by 66, about half a column, so that the signs stand staggered.
            canvas.Translate(40 + column * 135 + row % 2 * 66, 20 + row * 108);
            // The remainder runs from 0 to 4, which gives tilts from -18 to 18 degrees in steps of
            // 9: row 1 has remainder 3 and turns by 9.
            canvas.RotateDegrees((column * 5 + row * 3) % 5 * 9 - 18);
            sign.Draw(canvas, Shapes.Box(-42, -42, 84, 84), Color.White.WithAlpha(0.11f));
            canvas.Restore();
        }
    }

    /// <summary>One row of teeth, drawn several times a little higher for its stripes.</summary>
    readonly struct HemPainter(SeasonHem hem, SeasonLook look, Vector2 size)
    {
        const float Stripe = 18;

        public void Paint(SKCanvas canvas)
        {
            // The order matters, as each fill covers the one before except at its lower rim: the
            // soft shadow 18 down, the darker edge 8 down, the hem itself, then stripes 18, 36 and
            // so on higher up.
            Fill(canvas, 18, look.Lip.WithAlpha(0.34f), blur: 24);
            Fill(canvas, 8, Color.Lerp(hem.Color, look.Lip, 0.3f));
            Fill(canvas, 0, hem.Color);
            var stripes = hem.Stripes ?? [];
            for (var i = 0; i < stripes.Length; i++)
                Fill(canvas, -Stripe * (i + 1), stripes[i]);
            if (!hem.Dots)
                return;
            var step = size.X / hem.Count;
            for (var i = 0; i < hem.Count; i++)
                canvas.DrawCircle(
                    (i + 0.5f) * step,
                    size.Y + 22,
                    9,
                    Paints.Fill(look.Face.WithAlpha(0.8f))
                );
        }

        void Fill(SKCanvas canvas, float drop, Color color, float blur = 0)
        {
            using var outline = new SKPathBuilder();
            var (step, foot) = (size.X / hem.Count, size.Y + drop);
            // Begins 40 above the band's edge and 20 outside it, so the straight sides stay out of
            // sight.
            outline.MoveTo(-20, size.Y - 40);
            outline.LineTo(-20, foot);
            // Lengths repeat when there are more teeth: with three of them the fourth tooth takes
            // the first again. The list must not be empty.
            for (var i = 0; i < hem.Count; i++)
                AddTooth(outline, i * step, foot, step, hem.Lengths[i % hem.Lengths.Length]);
            outline.LineTo(size.X + 20, foot);
            outline.LineTo(size.X + 20, size.Y - 40);
            outline.Close();
            using var path = outline.Detach();
            var paint = Paints.Fill(color);
            // The paint comes from Paints and is not disposed here, so the blur is taken off again
            // after drawing.
            paint.MaskFilter = blur > 0 ? Shadow.Soft(blur) : null;
            canvas.DrawPath(path, paint);
            paint.MaskFilter = null;
        }

        void AddTooth(SKPathBuilder outline, float x, float foot, float step, float length)
        {
            outline.LineTo(x, foot);
            var end = foot + length;
            if (hem.IsPointed)
            {
                // Two curves that meet in a tip at 0.6 of the width, which makes the tooth lean to
                // the right.
                var middle = foot + length / 2;
                outline.QuadTo(x + step * 0.45f, middle, x + step * 0.6f, end);
                outline.QuadTo(x + step * 0.8f, middle, x + step, foot);
                return;
            }
            // A cubic curve with both control points at one depth reaches three quarters of it, so
            // 1.32 times the length ends at about 0.99 of the length.
            end = foot + length * 1.32f;
            outline.CubicTo(x + step * 0.04f, end, x + step * 0.96f, end, x + step, foot);
        }
    }
}
