using System.Diagnostics;
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>
/// Writes a picture of every preview in both themes and in windows of three shapes, sheets with all of them side by
/// side, and strips that show a movement picture by picture.
/// </summary>
sealed class Shots(string folder, string part)
{
    static readonly (int Width, int Height)[] sizes = [(1280, 800), (800, 1280), (2560, 1080)];

    public int Run()
    {
        var start = Stopwatch.GetTimestamp();
        var previews = AllPreviews.List.Where(p => p.Name.Contains(part)).ToArray();
        if (previews.Length == 0)
        {
            Console.Error.WriteLine($"No preview has \"{part}\" in its name.");
            return 1;
        }
        using var display = new Display(PreviewHost.Content, 1280, 800, isHidden: true);
        foreach (var isDark in new[] { false, true })
        {
            var theme = isDark ? "dark" : "light";
            var sheets = sizes.Select(s => new ContactSheet(s.Width, s.Height)).ToArray();
            foreach (var preview in previews)
                Photograph(display, preview, isDark, theme, sheets);
            foreach (var sheet in sheets)
                sheet.Write(Path.Combine(folder, $"all-{theme}-{sheet.Name}.png"));
        }
        Console.WriteLine(
            $"{previews.Length} previews in {Stopwatch.GetElapsedTime(start).TotalSeconds:F0} s: {Path.GetFullPath(folder)}"
        );
        return 0;
    }

    void Photograph(
        Display display,
        Preview preview,
        bool isDark,
        string theme,
        ContactSheet[] sheets
    )
    {
        using var host = PreviewHost.Open(preview, isDark, sizes[0].Width, sizes[0].Height);
        if (preview.Frames > 1)
        {
            using var strip = new MotionStrip(display, host, preview).Take();
            PictureFile.Write(strip, Path.Combine(folder, theme, preview.Name + ".png"));
            return;
        }
        host.Run(preview.Seconds);
        for (var i = 0; i < sizes.Length; i++)
        {
            if (i > 0)
            {
                host.Screen.Resize(sizes[i].Width, sizes[i].Height);
                host.Run(0.1);
            }
            using var picture = display.Photograph(host);
            var name = $"{preview.Name}-{sheets[i].Name}.png";
            PictureFile.Write(picture, Path.Combine(folder, theme, name));
            sheets[i].Add(picture, preview.Name);
        }
    }
}
