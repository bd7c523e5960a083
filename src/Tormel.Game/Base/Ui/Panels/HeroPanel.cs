/*
 * Stacks its content on the left of a violet card and draws lip, face and glow beneath it. The
 * picture is optional and set after the constructor has run.
 */
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>The violet card: the one thing to do next. A light shines behind the picture on its right.</summary>
public sealed class HeroPanel : Column, IGround
{
    const float PictureSize = 460;
    const float Radius = 60;
    const float Lip = 14;

    public Color Ink => Color.White;
    public Color Ink2 => Color.Hex(0xE9E3FF);

    /// <summary>Stands in the light; the texts keep clear of it.</summary>
    public string Picture
    {
        init
        {
            // Its centre lies 250 from the right edge, as does that of the glow in Draw.
            this.Put(new Picture(value).Sized(PictureSize, PictureSize).At(new(1, 0.5f), -250));
            // Replaces only the right padding of 48 set by the constructor.
            Padding = Padding with { Right = PictureSize };
        }
    }

    public HeroPanel(params ReadOnlySpan<Element> content)
    {
        CatchesPointer = true;
        Across = Align.Start;
        Spacing = 22;
        // The lip belongs to the height, so the content stays 62 above the lower edge.
        Padding = new(48, 48, 48, 48 + Lip);
        this.Put(content);
    }

    protected override float Bleed => 140;

    protected override void Draw(SKCanvas canvas)
    {
        var violet = Configs.Theme.Violet;
        var box = Shapes.Box(0, 0, Size.X, Size.Y - Lip);
        new Shadow(30, 70, violet.Lip.WithAlpha(0.3f)).Draw(canvas, box, Radius);
        canvas.FillBox(box with { Bottom = box.Bottom + Lip }, Radius, violet.Lip);
        canvas.FillBox(box, Radius, Color.Hex(0x8C70FF), Color.Hex(0x6443EC));
        canvas.Save();
        // The glow reaches 420 from its centre, past the right edge, and would spill over the
        // round corners without the clip.
        canvas.ClipBox(box, Radius);
        canvas.Glow(new(Size.X - 250, Size.Y * 0.42f), 420, Color.White.WithAlpha(0.42f));
        canvas.Restore();
    }
}
