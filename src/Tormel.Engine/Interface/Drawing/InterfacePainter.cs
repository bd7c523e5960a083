using SkiaSharp;
using Tormel.Engine.Maths;

namespace Tormel.Engine.Interface.Drawing;

/// <summary>Puts one frame together: the scene's picture, then all roots from the lowest to the highest.</summary>
sealed class InterfacePainter(UserInterface ui)
{
    static readonly SKSamplingOptions smooth = new(SKFilterMode.Linear, SKMipmapMode.None);

    public void Draw(SKCanvas canvas, SKImage? scene)
    {
        var window = SKRect.Create(ui.Screen.WindowSize.X, ui.Screen.WindowSize.Y);
        if (scene != null)
            canvas.DrawImage(scene, window, smooth);
        else
            canvas.FillBox(window, 0, Color.Hex(0x4C8DF6), Color.Hex(0xFFD9CF));
        var depth = canvas.Save();
        var area = ui.Screen.Area;
        canvas.Scale(ui.Screen.Scale);
        canvas.Translate(-area.MinX, area.MaxY);
        for (var i = 0; i < ui.Roots.Count; i++)
            ui.Roots[i].Paint(canvas);
        canvas.RestoreToCount(depth);
    }
}
