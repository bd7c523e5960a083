using SkiaSharp;
using Tormel.Game.Base.Themes;

namespace Tormel.Game.Base.Ui.Buttons;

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
        ButtonColors colors,
        ButtonState state
    )
    {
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

    /// <summary>Light caught by the upper edge; it runs out at half the height.</summary>
    static void DrawHighlight(SKCanvas canvas, SKRect face, float radius, float strength)
    {
        var light = Color.White.WithAlpha(strength);
        using var fading = SKShader.CreateLinearGradient(
            new(0, face.Top),
            new(0, face.MidY),
            [light.ToSkia(), light.ToSkia(), light.WithAlpha(0).ToSkia()],
            null,
            [0, 0.4f, 1],
            SKShaderTileMode.Clamp
        );
        var line = Paints.Line(Color.White, LineWidth);
        line.Shader = fading;
        canvas.DrawRoundRect(face.Inset(4), radius - 4, radius - 4, line);
        line.Shader = null;
    }
}
