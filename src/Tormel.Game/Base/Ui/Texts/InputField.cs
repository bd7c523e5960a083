using SkiaSharp;

namespace Tormel.Game.Base.Ui.Texts;

/// <summary>A sunken line to type into, in the colours of the theme.</summary>
public sealed class InputField : TextField
{
    protected override void Draw(SKCanvas canvas)
    {
        var theme = Configs.Theme;
        (Color, HintColor) = IsEnabledInHierarchy
            ? (theme.Ink, theme.Ink2)
            : (theme.Off.Text, theme.Off.Text);
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        canvas.FillBox(box, 36, theme.Well);
        if (HasFocus)
            canvas.Outline(box, 36, theme.Violet.Face, 5);
        base.Draw(canvas);
    }
}
