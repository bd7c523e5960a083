using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A small round mark with a white rim: a count or an exclamation mark.</summary>
public sealed class Badge : Element
{
    const float Rim = 5;

    readonly UiLabel label;

    public Tone Tone { get; init; } = Tones.Coral;

    public string Text
    {
        get => label.Text;
        set
        {
            label.LocalizeTextKey = value;
            ContentChanged();
        }
    }

    public Badge(string text = "!", float height = 52)
        : base("badge")
    {
        label = new UiLabel(text, new(height * 0.6f, FontWeight.Black, Tones.White), this);
        Height = height;
    }

    protected override Vector2 Measure(float width)
    {
        var height = label.MaxSize / 0.6f;
        // Words need more air at the round ends than numbers.
        var ends = label.Text.Any(char.IsLetter) ? 0.9f : 0.56f;
        return new(Math.Max(height, label.Needs().X + height * ends), height);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        Shades.Badge(canvas, box, Size.Y / 2);
        canvas.FillBox(box, Size.Y / 2, Color.White);
        canvas.FillBox(box.Inset(Rim), Size.Y / 2 - Rim, Tone.Now());
    }
}
