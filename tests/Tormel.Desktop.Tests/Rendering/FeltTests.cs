using System.Numerics;
using SkiaSharp;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Interface;
using Tormel.Engine.Maths;
using Tormel.Engine.Scene;
using Tormel.Engine.Storage;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

public sealed class FeltTests
{
    const double Readable = 2.8;

    /// <summary>The light fringe of felt is strongest there.</summary>
    [WindowFact]
    public void A_dark_arrow_is_readable_where_the_block_curves_away()
    {
        using var host = new Host(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
            }
        );
        using var display = new Display(host.Content, 640, 400);
        host.Screen.Resize(640, 400);
        display.Renderer.Quality = display.Renderer.QualityAtRest = Quality.Full;
        var view = new SceneView(host.Interface.AddRoot("test", 1)) { SizeDelta = new(600) };
        view.LookAt(Vector3.Zero, height: 1.4f);
        var block = view.Put("skins/sponge");
        (block.Finish, block.Color, block.ArrowColor) = (
            Finish.Felt,
            Color.Hex(0xFF938E),
            Color.Hex(0x8E1420)
        );
        // Two sides are seen, and neither of them from the front.
        block.Node.LocalRotation = Quaternion.CreateFromYawPitchRoll(0.6f, 0, 0);

        using var plain = Photograph();
        block.HasArrow = true;
        using var marked = Photograph();

        var contrasts = new List<double>();
        for (var y = 0; y < plain.Height; y++)
        for (var x = 0; x < plain.Width; x++)
            if (LightOf(plain, x, y) / LightOf(marked, x, y) is > 1.3 and var contrast)
                contrasts.Add(contrast);
        contrasts.Sort();
        Assert.True(contrasts.Count > 500);
        Assert.InRange(contrasts[contrasts.Count / 2], Readable, 20);

        SKBitmap Photograph()
        {
            host.Step();
            using var picture = display.Photograph(host);
            return SKBitmap.FromImage(picture);
        }
    }

    /// <summary>As the usual measure of contrast has it, with a little for what the room adds.</summary>
    static double LightOf(SKBitmap picture, int x, int y)
    {
        var color = picture.GetPixel(x, y);
        return 0.05
            + 0.2126 * Linear(color.Red)
            + 0.7152 * Linear(color.Green)
            + 0.0722 * Linear(color.Blue);

        static double Linear(byte part) => Math.Pow(part / 255.0, 2.2);
    }
}
