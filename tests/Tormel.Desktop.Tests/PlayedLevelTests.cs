using SkiaSharp;
using Tormel.Desktop.Options;
using Xunit;

namespace Tormel.Desktop.Tests;

public sealed class PlayedLevelTests : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("tormel-test-");

    [WindowFact]
    public void A_level_is_won_in_the_window_and_the_next_one_can_be_seen()
    {
        var picture = Path.Combine(folder.FullName, "picture.png");
        var options = OptionTable.Parse([
            "--data",
            folder.FullName,
            "--bot",
            "1",
            "--screenshot",
            picture,
            "--size",
            "960x600",
        ]);

        Assert.Equal(ExitCode.Done, new GameRunner(options).Run());

        using var seen = SKBitmap.Decode(picture);
        Assert.Equal((960, 600), (seen.Width, seen.Height));
        Assert.InRange(ShareOfBlocks(seen), 0.02, 0.6);
    }

    public void Dispose() => folder.Delete(recursive: true);

    /// <summary>How much of the middle is amber or coral, which nothing but blocks is there.</summary>
    static double ShareOfBlocks(SKBitmap picture)
    {
        var middle = SKRectI.Create(
            picture.Width / 3,
            100,
            picture.Width / 3,
            picture.Height - 250
        );
        var blocks = 0;
        for (var y = middle.Top; y < middle.Bottom; y++)
        for (var x = middle.Left; x < middle.Right; x++)
        {
            picture.GetPixel(x, y).ToHsv(out var hue, out var saturation, out var brightness);
            if (hue is < 45 or > 350 && saturation > 45 && brightness > 50)
                blocks++;
        }
        return blocks / (double)(middle.Width * middle.Height);
    }
}
