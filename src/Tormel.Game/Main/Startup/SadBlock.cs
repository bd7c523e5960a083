using SkiaSharp;

namespace Tormel.Game.Main.Startup;

/// <summary>A block that is sorry. It is drawn here, since the models may be what is missing.</summary>
sealed class SadBlock : Element
{
    static readonly Color ink = Color.Hex(0x2A2257);

    public SadBlock()
        : base("sad block") => this.Sized(230, 230);

    protected override float Bleed => 40;

    protected override void Draw(SKCanvas canvas)
    {
        canvas.Scale(Size.X / 100);
        canvas.FillBox(Shapes.Box(14, 88, 24, 14), 7, Color.Hex(0xD9781A));
        canvas.FillBox(Shapes.Box(62, 88, 24, 14), 7, Color.Hex(0xD9781A));
        canvas.FillBox(Shapes.Box(0, 6, 100, 90), 26, Color.Hex(0xD9781A));
        canvas.FillBox(Shapes.Box(0, 0, 100, 90), 26, Color.Hex(0xFFC658), Color.Hex(0xFFA41B));
        canvas.Glow(new(28, 20), 20, Color.White.WithAlpha(0.55f));
        foreach (var x in (float[])[32, 68])
        {
            canvas.FillBox(Shapes.Box(x - 5.5f, 36, 11, 17), 5.5f, ink);
            canvas.DrawCircle(x - 1.5f, 41, 2.2f, Paints.Fill(Color.White));
            canvas.FillBox(Shapes.Box(x < 50 ? 13 : 75, 57, 12, 7), 3.5f, Color.Hex(0xFF8A6B));
        }
        canvas.DrawArc(Shapes.Box(39, 66, 22, 16), 200, 140, false, Paints.Line(ink, 4));
    }
}
