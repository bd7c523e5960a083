using Raylib_cs;
using SkiaSharp;
using Tormel.Engine;
using Tormel.Engine.Assets;
using Tormel.Engine.Interface.Pictures;
using Tormel.Engine.Interface.Texts;
using Color = Tormel.Engine.Maths.Color;

namespace Tormel.Desktop.Rendering;

/// <summary>All signs that stand on models, side by side in one picture. Each is painted when it is first asked for.</summary>
public sealed unsafe class SignSheet(Content content) : IDisposable
{
    // The shader knows it too.
    const int Rows = 12;
    const int CellSize = 170;
    const int Size = Rows * CellSize;
    const float Margin = CellSize * 0.07f;

    readonly SpriteBook sprites = new(content);
    readonly Dictionary<string, int> places = [];

    /// <summary>Only the rows in use: a whole sheet takes longer than a frame to make, and to hand over.</summary>
    SKSurface? surface;
    int rows;

    // Empty at first, but of the same kind as the real one: some drivers translate a shader anew for another.
    uint texture = Textures.Empty(levels: true);
    bool isNew;

    /// <summary>The place of a sign, counted from 1; 0 when there is no room left.</summary>
    public int Find(string name)
    {
        if (places.TryGetValue(name, out var place))
            return place;
        if (places.Count == Rows * Rows)
            Log.Error($"There is no room for the sign \"{name}\".");
        else
        {
            Paint(name, places.Count);
            place = places.Count + 1;
            isNew = true;
        }
        return places[name] = place;
    }

    public void Apply(ShaderProgram shader)
    {
        if (isNew)
            Upload();
        shader.SetTexture("signs", 13, texture);
    }

    public void Dispose()
    {
        Rlgl.UnloadTexture(texture);
        surface?.Dispose();
    }

    void AddRow()
    {
        rows++;
        var before = surface;
        surface = SKSurface.Create(
            new SKImageInfo(Size, rows * CellSize, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        before?.Draw(surface.Canvas, 0, 0, null);
        before?.Dispose();
    }

    void Paint(string name, int cell)
    {
        if (cell / Rows >= rows)
            AddRow();
        var canvas = surface!.Canvas;
        var box = SKRect.Create(cell % Rows * CellSize, cell / Rows * CellSize, CellSize, CellSize);
        // What is drawn in layers would fill the whole sheet each time.
        using var inside = new SKAutoCanvasRestore(canvas);
        canvas.ClipRect(box);
        box.Inflate(-Margin, -Margin);
        var (kind, rest) = name.Split(':') is [var first, var second]
            ? (first, second)
            : ("", name);
        var sprite = kind.Length > 0 ? sprites.Find(rest) : null;
        if (sprite == null)
            PaintText(canvas, box, rest);
        else if (kind == "sticker")
            PaintSticker(canvas, box, sprite);
        else
            PaintWithGroove(canvas, paper => sprite.Draw(paper, box, Color.White));
    }

    /// <summary>Capitals and digits share one height, whatever their width.</summary>
    static void PaintText(SKCanvas canvas, SKRect box, string text)
    {
        var font = Fonts.Get(FontWeight.Black, CellSize);
        using var path = font.GetTextPath(text, new SKPoint(0, 0));
        var bounds = path.TightBounds;
        var scale = Math.Min(
            box.Height / (font.Metrics.CapHeight * 1.02f),
            box.Width / bounds.Width
        );
        path.Transform(
            SKMatrix
                .CreateTranslation(-bounds.MidX, -bounds.MidY)
                .PostConcat(SKMatrix.CreateScale(scale, scale))
                .PostConcat(SKMatrix.CreateTranslation(box.MidX, box.MidY))
        );
        using var ink = new SKPaint { Color = SKColors.White, IsAntialias = true };
        PaintWithGroove(canvas, paper => paper.DrawPath(path, ink));
    }

    /// <summary>A white rim all around keeps a picture apart from any ground.</summary>
    static void PaintSticker(SKCanvas canvas, SKRect box, Sprite picture)
    {
        const float Rim = CellSize * 0.05f;
        box.Inflate(-Rim, -Rim);
        PaintAround(canvas, SKColors.White, Rim, paper => picture.Draw(paper, box, Color.White));
        picture.Draw(canvas, box, Color.White);
    }

    /// <summary>A darker line all around, as arrows have it.</summary>
    static void PaintWithGroove(SKCanvas canvas, Action<SKCanvas> draw)
    {
        using var faint = new SKPaint { Color = SKColors.Black.WithAlpha(90) };
        canvas.SaveLayer(faint);
        PaintAround(canvas, SKColors.Black, CellSize * 0.035f, draw);
        canvas.Restore();
        draw(canvas);
    }

    /// <summary>Draws once and puts that down in a ring.</summary>
    static void PaintAround(SKCanvas canvas, SKColor color, float width, Action<SKCanvas> draw)
    {
        const int Steps = 16;
        using var paint = new SKPaint
        {
            ColorFilter = SKColorFilter.CreateBlendMode(color, SKBlendMode.SrcIn),
        };
        var corner = canvas.LocalClipBounds;
        using var once = SKSurface.Create(
            new SKImageInfo(
                (int)corner.Width,
                (int)corner.Height,
                SKColorType.Rgba8888,
                SKAlphaType.Premul
            )
        );
        once.Canvas.Translate(-corner.Left, -corner.Top);
        draw(once.Canvas);
        using var image = once.Snapshot();
        for (var i = 0; i < Steps; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / Steps);
            canvas.DrawImage(
                image,
                corner.Left + cos * width,
                corner.Top + sin * width,
                new SKSamplingOptions(SKFilterMode.Linear),
                paint
            );
        }
    }

    void Upload()
    {
        isNew = false;
        Rlgl.UnloadTexture(texture);
        using var pixels = surface!.PeekPixels();
        texture = Textures.WithSmallerVersions(pixels.GetPixelSpan<uint>(), Size, rows * CellSize);
    }
}
