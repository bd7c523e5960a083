using SkiaSharp;
using Tormel.Game.Blocks.Rules;

namespace Tormel.LevelMaker;

/// <summary>Many levels on one picture, to look them through at a glance.</summary>
static class ContactSheet
{
    const int Columns = 7;
    const int Rows = 5;
    const int Tile = 230;
    const int Caption = 26;

    /// <summary>Writes as many pictures as the levels need: "sheet-1.png", "sheet-2.png" and so on.</summary>
    public static void Write(
        string file,
        IReadOnlyList<(string Caption, BlockData[] Blocks)> levels
    )
    {
        var page = 1;
        foreach (var some in levels.Chunk(Columns * Rows))
            WritePage(Path.ChangeExtension(file, null) + $"-{page++}.png", some);
    }

    static void WritePage(string file, (string Caption, BlockData[] Blocks)[] levels)
    {
        var columns = Math.Min(Columns, levels.Length);
        var rows = (levels.Length + columns - 1) / columns;
        using var bitmap = new SKBitmap(columns * Tile, rows * (Tile + Caption));
        using var canvas = new SKCanvas(bitmap);
        using var font = new SKFont(SKTypeface.Default, 15);
        using var ink = new SKPaint { IsAntialias = true, Color = new(0xFF2A2257) };
        canvas.Clear(new(0xFFDCE6FF));
        for (var i = 0; i < levels.Length; i++)
        {
            var x = i % columns * Tile;
            var y = i / columns * (Tile + Caption);
            PilePainter.Draw(canvas, SKRect.Create(x, y, Tile, Tile), levels[i].Blocks);
            canvas.DrawText(
                levels[i].Caption,
                x + Tile / 2,
                y + Tile + 12,
                SKTextAlign.Center,
                font,
                ink
            );
        }
        using var data = bitmap.Encode(SKEncodedImageFormat.Png, 90);
        using var output = File.Create(file);
        data.SaveTo(output);
    }
}
