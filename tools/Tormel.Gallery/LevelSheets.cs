/*
 * Draws game levels into files in one folder, all through a single hidden display that lives as
 * long as the object. DrawLevels and DrawSkins choose what goes on a page and leave the work to
 * WritePage, which cuts the pile out of each window and collects the cuttings on a ContactSheet.
 * DrawWindows writes whole windows instead, one file each. Every picture gets a fresh game from
 * OpenLevel.
 */
using SkiaSharp;
using Tormel.Desktop.Window;
using Tormel.Game;
using Tormel.Scenes;
using Tormel.Scenes.Previews;

namespace Tormel.Gallery;

/// <summary>Levels as a player first sees them, many on a page, in any block skin.</summary>
sealed class LevelSheets(string folder, bool isDark) : IDisposable
{
    const int PerPage = 25;

    // The window's middle, where the pile is.
    static readonly SKRectI pile = SKRectI.Create(370, 90, 540, 540);

    readonly Display display = new(Stage.Content, 1280, 800, isHidden: true);

    public void Dispose() => display.Dispose();

    public int DrawLevels(int first, int last, string skin)
    {
        // Levels 1 to 60 become three files, named 1-25, 26-50 and 51-60. Both ends are included.
        foreach (var page in Enumerable.Range(first, last - first + 1).Chunk(PerPage))
            WritePage(
                $"levels-{page[0]}-{page[^1]}.png",
                columns: 5,
                page.Select(level => (level, skin, $"Level {level}"))
            );
        return 0;
    }

    /// <summary>Whole windows of several shapes, with everything that such a player has.</summary>
    public int DrawWindows(IReadOnlyList<int> levels)
    {
        foreach (var (width, height) in (ReadOnlySpan<(int, int)>)[.. Shots.Sizes, (400, 800)])
        foreach (var level in levels)
        {
            using var stage = OpenLevel(level, "", width, height);
            using var picture = display.Photograph(stage.Host);
            var name = $"level-{level}-{width}x{height}.png";
            PictureFile.Write(picture, Path.Combine(folder, name));
        }
        return 0;
    }

    /// <param name="skins">None = all.</param>
    public int DrawSkins(int level, IReadOnlyList<string> skins)
    {
        if (skins.Count == 0)
            using (OpenLevel(level, "", 1280, 800))
                skins = [.. Configs.TormelSkins.BlockSkins.Select(static skin => skin.Id)];
        WritePage($"skins-{level}.png", columns: 4, skins.Select(skin => (level, skin, skin)));
        return 0;
    }

    /// <summary>
    /// The stage plays the moment inside its constructor, so the level is ready to photograph when
    /// this returns. The guise needs no name, as only its theme and skin count here.
    /// </summary>
    Stage OpenLevel(int level, string skin, int width, int height) =>
        new(
            new Moment("", level, p => Reach(level, p)),
            new("", isDark, Skin: skin),
            width,
            height
        );

    /// <summary>
    /// Waits for the level to be quiet before adding the samples, then gives them half a second
    /// before the picture.
    /// </summary>
    static void Reach(int level, Player player)
    {
        player.WaitForQuietLevel();
        MainScreens.AddSamples(level);
        player.Wait(0.5);
    }

    void WritePage(
        string name,
        int columns,
        IEnumerable<(int Level, string Skin, string Name)> levels
    )
    {
        // The cutting is square, for which the sheet would choose 8 columns by itself, so the
        // callers set the number.
        var sheet = new ContactSheet(pile.Width, pile.Height, columns);
        foreach (var (level, skin, caption) in levels)
        {
            // The window must stay 1280x800, because the cutting's place is given in pixels of
            // that size.
            using var stage = OpenLevel(level, skin, 1280, 800);
            using var picture = display.Photograph(stage.Host);
            using var part = picture.Subset(pile);
            sheet.Add(part, caption);
        }
        sheet.Write(Path.Combine(folder, name));
    }
}
