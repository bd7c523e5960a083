/*
 * Photographs the previews and moments whose names contain the given part, guise by guise, through
 * one hidden display. Each preview gets one stage, which is resized for every window shape, and
 * its pictures also go to that guise's contact sheets. Moments are filmed afterwards as strips in
 * the first shape only. Files land in a folder for each guise, and the sheets directly in the main
 * folder.
 */
using System.Diagnostics;
using Tormel.Desktop.Window;
using Tormel.Scenes;

namespace Tormel.Gallery;

/// <summary>
/// Writes a picture of every preview in each guise and in windows of three shapes, sheets with all of them side by side, and
/// strips that show a movement picture by picture.
/// </summary>
sealed class Shots(string folder, string part, IReadOnlyList<Guise> guises)
{
    /// <summary>
    /// Stages open in the first size, and strips are filmed in it. The order also ties each size to
    /// its contact sheet.
    /// </summary>
    public static IReadOnlyList<(int Width, int Height)> Sizes { get; } =
    [(1280, 800), (800, 1280), (2560, 1080)];

    public int Run()
    {
        var start = Stopwatch.GetTimestamp();
        // An empty part is contained in every name, so it selects all previews, and all moments
        // below.
        var previews = AllPreviews
            .List.Where(p => p.Name.Contains(part, StringComparison.OrdinalIgnoreCase))
            .ToArray();
        var moments = AllMoments
            .List.Where(m => m.Name.Contains(part, StringComparison.OrdinalIgnoreCase))
            .ToArray();
        // Checked before the display is made, so a mistyped name ends without opening one.
        if (previews.Length + moments.Length == 0)
        {
            Console.Error.WriteLine($"No preview has \"{part}\" in its name.");
            return 1;
        }
        using var display = new Display(Stage.Content, 1280, 800, isHidden: true);
        foreach (var guise in guises)
            PhotographAll(display, previews, guise);
        // Moments are left out of the guise with long texts, since a stage stretches texts only
        // for previews. Dark guises film just the moments meant for both themes.
        foreach (var guise in guises.Where(guise => !guise.HasLongTexts))
        foreach (var moment in moments.Where(m => m.IsInBothThemes || !guise.IsDark))
            Film(display, moment, guise);
        var seconds = Stopwatch.GetElapsedTime(start).TotalSeconds;
        Console.WriteLine(
            $"{previews.Length + moments.Length} previews in {seconds:F0} s: {Path.GetFullPath(folder)}"
        );
        return 0;
    }

    void PhotographAll(Display display, Preview[] previews, Guise guise)
    {
        var sheets = Sizes.Select(s => new ContactSheet(s.Width, s.Height)).ToArray();
        foreach (var preview in previews)
            Photograph(display, preview, guise, sheets);
        // When only moments match, the sheets are empty and write no file.
        foreach (var sheet in sheets)
            sheet.Write(Path.Combine(folder, $"all-{guise.Name}-{sheet.Name}.png"));
    }

    void Photograph(Display display, Preview preview, Guise guise, ContactSheet[] sheets)
    {
        using var stage = new Stage(preview, guise, Sizes[0].Width, Sizes[0].Height);
        stage.Host.Run(preview.Seconds);
        for (var i = 0; i < Sizes.Count; i++)
        {
            // The stage already has the first size. After each later resize the host runs for a
            // tenth of a second, so the picture shows the new layout.
            if (i > 0)
            {
                stage.Host.Screen.Resize(Sizes[i].Width, Sizes[i].Height);
                stage.Host.Run(0.1);
            }
            using var picture = display.Photograph(stage.Host);
            PictureFile.Write(
                picture,
                Path.Combine(folder, guise.Name, $"{preview.Name}-{sheets[i].Name}.png")
            );
            sheets[i].Add(picture, preview.Name);
        }
    }

    void Film(Display display, Moment moment, Guise guise)
    {
        using var stage = new Stage(moment, guise, Sizes[0].Width, Sizes[0].Height);
        // A stage made from a moment always starts the whole game, so Game is not null here.
        using var strip = MotionStrip.Take(display, stage.Game!, moment);
        PictureFile.Write(strip, Path.Combine(folder, guise.Name, $"{moment.Name}.png"));
    }
}
