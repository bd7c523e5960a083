using SkiaSharp;

namespace Tormel.Game.Base.Ui.Flags;

/// <summary>A small flag with round corners.</summary>
public sealed class Flag : Element
{
    /// <summary>The country's two letters; the world for all that have no flag here.</summary>
    public string Code
    {
        get;
        set => SetLook(ref field, value);
    }

    public Flag(string code = FlagGenerator.WorldFlagCode, float width = 84)
        : base("flag")
    {
        Code = code;
        SizeDelta = new(width, MathF.Round(width * FlagPicture.Height / FlagPicture.Width));
    }

    protected override float Bleed => 16;

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var radius = Size.Y * 0.18f;
        Shades.Badge(canvas, box, radius);
        canvas.Save();
        canvas.ClipBox(box, radius);
        canvas.Scale(Size.X / FlagPicture.Width, Size.Y / FlagPicture.Height);
        FlagGenerator.GetFlagByCountryCode(Code).Draw(canvas);
        canvas.Restore();
        // Keeps white edges apart from white cards.
        canvas.Outline(box, radius, Configs.Theme.Shadow.WithAlpha(0.16f), 2);
    }
}
