/*
 * Shrinks pictures of one shape into equal cells and lays them out row by row on a page 2400
 * pixels wide, each under its name. The shape given at creation fixes the cell size, so the
 * pictures of a sheet should share it. Add is called once for each picture, then Write a single
 * time at the end, because it disposes the copies as it draws them.
 */
using SkiaSharp;
using Tormel.Desktop.Window;

namespace Tormel.Gallery;

/// <summary>Small copies of many pictures on one page, with their names.</summary>
sealed class ContactSheet(int width, int height, int? wantedColumns = null)
{
    const int PageWidth = 2400;
    const int Caption = 26;

    readonly List<(SKImage Picture, string Name)> pictures = [];
    /// <summary>
    /// Wider pictures get fewer columns: 2560x1080 gives 3, 1280x800 gives 5 and 800x1280 gives 8.
    /// </summary>
    readonly int columns = wantedColumns
        ?? (
            width > height * 2 ? 3
            : width > height ? 5
            : 8
        );

    public string Name { get; } = $"{width}x{height}";

    int CellWidth => PageWidth / columns;
    /// <summary>
    /// With 5 columns a 1280x800 picture gets a cell of 480x300.
    /// </summary>
    int CellHeight => CellWidth * height / width;

    /// <summary>
    /// Draws a copy of its own, so the caller keeps the picture and may dispose it at once.
    /// </summary>
    public void Add(SKImage picture, string name)
    {
        using var small = SKSurface.Create(new SKImageInfo(CellWidth, CellHeight));
        small.Canvas.DrawImage(
            picture,
            SKRect.Create(CellWidth, CellHeight),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)
        );
        pictures.Add((small.Snapshot(), name));
    }

    public void Write(string file)
    {
        if (pictures.Count == 0)
            return;
        // Rounds up so that a last row that is only partly filled still has room: 11 pictures in 5
        // columns need 3 rows.
        var rows = (pictures.Count + columns - 1) / columns;
        using var page = SKSurface.Create(
            new SKImageInfo(PageWidth, rows * (CellHeight + Caption))
        );
        page.Canvas.Clear(SKColors.White);
        using var font = new SKFont(
            SKTypeface.FromFile(
                Path.Combine(System.AppContext.BaseDirectory, "fonts", "Roboto-Medium.ttf")
            ),
            16
        );
        using var ink = new SKPaint { Color = SKColors.Black, IsAntialias = true };
        for (var i = 0; i < pictures.Count; i++)
        {
            var (picture, name) = pictures[i];
            var (x, y) = (i % columns * CellWidth, i / columns * (CellHeight + Caption));
            page.Canvas.DrawImage(picture, x, y + Caption, SKSamplingOptions.Default);
            page.Canvas.DrawText(name, x + 8, y + 18, SKTextAlign.Left, font, ink);
            picture.Dispose();
        }
        using var sheet = page.Snapshot();
        PictureFile.Write(sheet, file);
    }
}
