using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A few words in a white bubble, with a tail towards what they are about.</summary>
public sealed class SpeechBubble : Element, IGround
{
    const float Tail = 30;
    const float MaxTextWidth = 620;
    const float Gap = 22;

    readonly UiLabel label;
    float tailAt;
    bool isBelow;

    /// <summary>False where a finger shows what it is about.</summary>
    public bool HasTail { get; init; } = true;

    // The same by day and by night: what it speaks about may lie in the dark.
    public Color Ink => Color.Hex(0x2A2257);
    public Color Ink2 => Ink;

    public SpeechBubble(string text)
        : base("bubble")
    {
        label = Kit.Copy(text);
        this.Put(label.At(new(0.5f)));
        label.Width = label.Needs(MaxTextWidth).X + 4;
    }

    /// <summary>Stands over a place on the screen, or below it where there is no room above.</summary>
    public void StandBeside(Rect place)
    {
        var half = Size / 2;
        var wasBelow = isBelow;
        isBelow = place.MaxY + Gap + Tail + Size.Y > Screen.ColumnHeight - 40;
        // Tools stand outside of the column where the window has room.
        var window = Host.Current.Screen.Area;
        var x = Math.Clamp(place.Center.X, window.MinX + half.X + 24, window.MaxX - half.X - 24);
        var y = isBelow ? place.MinY - Gap - Tail - half.Y : place.MaxY + Gap + Tail + half.Y;
        Position = new(x, y, 0);
        var tail = Math.Clamp(place.Center.X - x + half.X, 70, Math.Max(70, Size.X - 70));
        if (tail == tailAt && isBelow == wasBelow)
            return;
        tailAt = tail;
        Redraw();
    }

    protected override float Bleed => 80;

    protected override Vector2 Measure(float width) =>
        label.Needs(MaxTextWidth) + new Vector2(96, 64);

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Chip(canvas, box, 44);
        if (HasTail)
            DrawTail(canvas, box);
        canvas.FillBox(box, 44, Color.White);
    }

    void DrawTail(SKCanvas canvas, SKRect box)
    {
        using var tail = new SKPathBuilder();
        var (from, to) = isBelow
            ? (box.Top + 2, box.Top - Tail)
            : (box.Bottom - 2, box.Bottom + Tail);
        tail.MoveTo(tailAt - Tail, from);
        tail.LineTo(tailAt + Tail, from);
        tail.LineTo(tailAt, to);
        tail.Close();
        using var path = tail.Detach();
        canvas.DrawPath(path, Paints.Fill(Color.White));
    }
}
