using SkiaSharp;

namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>
/// The shapes of confetti as small white pictures side by side. All pieces are put down in one go: to fill hundreds of
/// outlines takes longer than the rest of a frame.
/// </summary>
sealed class ConfettiSheet : IDisposable
{
    const int Corners = 4;

    readonly SKRect[] boxes;
    readonly SKRect[] cells;
    readonly SKImage image;
    readonly SKPaint paint;
    readonly SKPoint[] places;
    readonly SKPoint[] sources;
    readonly SKColor[] colors;
    readonly ushort[] triangles;
    int count;

    /// <param name="blur">Width of the pieces' soft edges.</param>
    /// <param name="fineness">Pixels for one unit of the outlines.</param>
    public ConfettiSheet(SKPath[] shapes, float blur, float fineness, int mostPieces)
    {
        const float Room = 2;
        boxes = Array.ConvertAll(shapes, shape =>
            shape.Bounds.Inset(-blur * 1.5f - Room / fineness)
        );
        cells = new SKRect[boxes.Length];
        var (width, height) = (0f, 0f);
        for (var i = 0; i < boxes.Length; i++)
        {
            cells[i] = SKRect.Create(
                width,
                0,
                MathF.Ceiling(boxes[i].Width * fineness),
                MathF.Ceiling(boxes[i].Height * fineness)
            );
            (width, height) = (cells[i].Right, Math.Max(height, cells[i].Bottom));
        }
        using var paper = SKSurface.Create(
            new SKImageInfo((int)width, (int)height, SKColorType.Rgba8888, SKAlphaType.Premul)
        );
        for (var i = 0; i < boxes.Length; i++)
        {
            paper.Canvas.ResetMatrix();
            paper.Canvas.Translate(cells[i].Left, 0);
            paper.Canvas.Scale(cells[i].Width / boxes[i].Width, cells[i].Height / boxes[i].Height);
            paper.Canvas.Translate(-boxes[i].Left, -boxes[i].Top);
            var ink = Paints.Fill(Color.White);
            ink.MaskFilter = blur > 0 ? Shadow.Soft(blur) : null;
            paper.Canvas.DrawPath(shapes[i], ink);
            ink.MaskFilter = null;
        }
        image = paper.Snapshot();
        paint = new()
        {
            Shader = image.ToShader(
                SKShaderTileMode.Clamp,
                SKShaderTileMode.Clamp,
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.None)
            ),
        };
        places = new SKPoint[mostPieces * Corners];
        sources = new SKPoint[places.Length];
        colors = new SKColor[places.Length];
        triangles = new ushort[mostPieces * 6];
        for (var i = 0; i < mostPieces; i++)
        {
            ReadOnlySpan<int> corners = [0, 1, 2, 0, 2, 3];
            for (var corner = 0; corner < corners.Length; corner++)
                triangles[i * 6 + corner] = (ushort)(i * Corners + corners[corner]);
        }
    }

    /// <summary>Notes one more piece for the next drawing.</summary>
    /// <param name="place">From its outline to the canvas.</param>
    public void Add(int shape, in SKMatrix place, Color color)
    {
        var (box, cell) = (boxes[shape], cells[shape]);
        var ink = (SKColor)color.ToSkia();
        Corner(box.Left, box.Top, cell.Left, cell.Top, place, ink);
        Corner(box.Right, box.Top, cell.Right, cell.Top, place, ink);
        Corner(box.Right, box.Bottom, cell.Right, cell.Bottom, place, ink);
        Corner(box.Left, box.Bottom, cell.Left, cell.Bottom, place, ink);
    }

    /// <summary>Draws what was added since the last time.</summary>
    public void Draw(SKCanvas canvas)
    {
        // What is left over from larger throws lies in one point.
        places.AsSpan(count).Clear();
        if (count > 0)
        {
            using var pieces = SKVertices.CreateCopy(
                SKVertexMode.Triangles,
                places,
                sources,
                colors,
                triangles
            );
            canvas.DrawVertices(pieces, SKBlendMode.Modulate, paint);
        }
        count = 0;
    }

    public void Dispose()
    {
        paint.Shader.Dispose();
        paint.Dispose();
        image.Dispose();
    }

    void Corner(float x, float y, float sourceX, float sourceY, in SKMatrix place, SKColor color)
    {
        places[count] = place.MapPoint(x, y);
        sources[count] = new(sourceX, sourceY);
        colors[count++] = color;
    }
}
