using SkiaSharp;
using Xunit;

namespace Tormel.Desktop.Tests.Rendering;

public sealed class StrictDriverTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    /// <summary>Mesa's drivers can be told to know no more than the game needs; with others both pictures come from the same.</summary>
    [WindowFact]
    public void A_driver_that_knows_no_more_than_OpenGL_3_3_draws_the_same_picture()
    {
        var usual = BrightnessOfPile([]);
        var strict = BrightnessOfPile(
            new()
            {
                ["MESA_GL_VERSION_OVERRIDE"] = "3.3",
                ["MESA_EXTENSION_OVERRIDE"] = "-GL_ARB_ES2_compatibility",
            }
        );

        Assert.InRange(strict, usual - 0.5, usual + 0.5);
    }

    /// <summary>From 0 to 255.</summary>
    double BrightnessOfPile(Dictionary<string, string> environment)
    {
        var file = Path.Combine(folder.FullName, "picture.png");
        using var game = new StartedGame(
            environment,
            ["--level", "8", "--seconds", "3", "--screenshot", file]
        );
        game.ExpectGoodEnd();
        using var picture = SKBitmap.Decode(file);
        var middle = SKRectI.Create(picture.Width / 2 - 100, picture.Height / 2 - 100, 200, 200);
        var sum = 0.0;
        for (var y = middle.Top; y < middle.Bottom; y++)
        for (var x = middle.Left; x < middle.Right; x++)
        {
            var color = picture.GetPixel(x, y);
            sum += color.Red + color.Green + color.Blue;
        }
        return sum / 3 / (middle.Width * middle.Height);
    }

    public void Dispose() => folder.Delete(recursive: true);
}
