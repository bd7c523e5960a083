using SkiaSharp;

namespace Tormel.Game.Ui.Buttons;

/// <param name="Sunk">How far it is pressed down, from 0 to 1.</param>
public readonly record struct ButtonState(
    float Sunk = 0,
    bool IsHovered = false,
    bool IsEnabled = true
);

/// <summary>The body of every button: shadow, lip, and a face that is lit from above.</summary>
static class ButtonFace
{
    const float LineWidth = 4;

    public static void Draw(
        SKCanvas canvas,
        SKRect box,
        float radius,
        float lip,
        UiButtonStyle style,
        ButtonState state
    )
    {
        var colors = state.IsEnabled ? style.Colors(Configs.Theme) : Configs.Theme.Off;
        var face = new SKRect(box.Left, box.Top, box.Right, box.Bottom - lip);
        face.Offset(0, lip * 0.75f * state.Sunk);
        var body = new SKRect(box.Left, face.Top, box.Right, box.Bottom);
        Shades.Button(canvas, body, radius, Math.Clamp(state.Sunk, 0, 1));
        canvas.FillBox(body, radius, colors.Lip);
        var light = state.IsHovered && state.IsEnabled ? 0.06f : 0;
        canvas.FillBox(
            face,
            radius,
            Color.Lerp(colors.Top, Color.White, light),
            Color.Lerp(colors.Face, Color.White, light)
        );
        if (colors.Highlight > 0)
            DrawHighlight(canvas, face, radius, colors.Highlight);
    }

    static void DrawHighlight(SKCanvas canvas, SKRect face, float radius, float strength)
    {
        canvas.Save();
        canvas.ClipRect(new(face.Left, face.Top, face.Right, face.MidY));
        canvas.Outline(face.Inset(2), radius - 2, Color.White.WithAlpha(strength), LineWidth);
        canvas.Restore();
    }
}
