using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>A few words in capitals over a title, on a dark band.</summary>
public sealed class Eyebrow : Row
{
    /// <param name="text">May be a key of the text table.</param>
    public Eyebrow(string text)
    {
        Padding = new(36, 12);
        Height = 60;
        this.Put(
            new UiLabel("", UiLabelStyle.Eyebrow)
            {
                Source = () =>
                    Localization.Current[text].ToUpper(LocalizationService.Instance.Culture),
            }
        );
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(
            Shapes.Box(0, 0, Size.X, Size.Y),
            Size.Y / 2,
            Color.Hex(0x2B1590).WithAlpha(0.4f)
        );
}
