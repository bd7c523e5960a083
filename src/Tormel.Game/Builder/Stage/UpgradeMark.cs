using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>A green arrow that says: this can be better.</summary>
sealed class UpgradeMark : Element
{
    protected override float Bleed => 16;

    public UpgradeMark()
        : base("upgrade mark")
    {
        SizeDelta = new(52);
        Add(new UiPulse());
    }

    protected override void Draw(SKCanvas canvas)
    {
        var (middle, radius) = (Size.X / 2, Size.X / 2);
        canvas.DrawCircle(middle, middle, radius, Paints.Fill(Color.White));
        canvas.DrawCircle(middle, middle, radius - 5, Paints.Fill(Color.Hex(0x0FA377)));
        var line = Paints.Line(Color.White, 8);
        canvas.DrawLine(middle, middle + 12, middle, middle - 11, line);
        canvas.DrawLine(middle, middle - 12, middle - 10, middle - 2, line);
        canvas.DrawLine(middle, middle - 12, middle + 10, middle - 2, line);
    }
}
