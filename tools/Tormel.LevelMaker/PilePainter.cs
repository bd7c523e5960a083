using System.Numerics;
using SkiaSharp;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Rules;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>Draws a pile as a player first sees it: roughly, but with the game's colours and camera.</summary>
sealed class PilePainter
{
    const float Fit = 0.86f;

    // Half of it, in cells.
    const float BarWidth = 0.16f;

    static readonly SKColor[] colors =
    [
        new(0xFFFFA41B),
        new(0xFFFF5550),
        new(0xFF1C93FF),
        new(0xFF7B57F5),
        new(0xFFF2549B),
        new(0xFF12B886),
    ];

    static readonly Vector3 eye = Vector3.Normalize(new(0.72f, 0.70f, -1));
    static readonly Vector3 right = Vector3.Normalize(new(-eye.Z, 0, eye.X));
    static readonly Vector3 up = Vector3.Normalize(Vector3.UnitY - eye * eye.Y);
    static readonly Vector3Int[] seenFaces = [Vector3Int.Right, Vector3Int.Up, Vector3Int.Back];

    readonly SKCanvas canvas;
    readonly HashSet<Vector3Int> taken;
    readonly Vector3 middle;
    readonly float scale;
    readonly SKPoint center;

    PilePainter(SKCanvas canvas, SKRect area, HashSet<Vector3Int> taken)
    {
        this.canvas = canvas;
        this.taken = taken;
        var box = taken.GetBounds();
        middle = (Vector3)box.Min + (Vector3)box.Size / 2;
        center = new(area.MidX, area.MidY);

        var corners = taken.Select(cell => (Vector3)cell - middle).ToArray();
        var width = corners.Max(c => MathF.Abs(Vector3.Dot(c, right))) + 0.9f;
        var height = corners.Max(c => MathF.Abs(Vector3.Dot(c, up))) + 0.9f;
        scale = Fit / 2 * MathF.Min(area.Width / width, area.Height / height);
    }

    public static void Draw(SKCanvas canvas, SKRect area, IReadOnlyList<BlockData> blocks)
    {
        var cells = blocks
            .SelectMany(block =>
                BlockService.GetWorldVolume(block).Select(cell => (Cell: cell, Block: block))
            )
            .ToArray();
        var painter = new PilePainter(canvas, area, [.. cells.Select(item => item.Cell)]);
        foreach (
            var (cell, block) in cells
                .Concat(blocks.SelectMany(GetBar))
                .OrderBy(item => Vector3.Dot(item.Cell, eye))
        )
            painter.DrawCell(cell, block);
    }

    /// <summary>The cells between the ends of a linked block.</summary>
    static IEnumerable<(Vector3Int Cell, BlockData Block)> GetBar(BlockData block)
    {
        if (!block.BlockType.IsLinkedBlock())
            yield break;
        var ends = BlockService.GetWorldVolume(block).ToArray();
        var step = (ends[1] - ends[0]).Sign();
        for (var cell = ends[0] + step; cell != ends[1]; cell += step)
            yield return (cell, block);
    }

    void DrawCell(Vector3Int cell, BlockData block)
    {
        var way = BlockService.GetForward(block);
        if (BlockService.GetWorldVolume(block).Contains(cell))
        {
            foreach (var face in seenFaces)
                if (!taken.Contains(cell + face))
                    DrawFace(cell, face, way);
            return;
        }
        var along = (Vector3)(cell - block.Position).Sign();
        foreach (var face in seenFaces)
            if (Vector3.Dot(face, along) == 0)
                DrawBar(cell, face, along, way);
    }

    void DrawBar(Vector3Int cell, Vector3Int face, Vector3 along, Vector3Int way)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Shade(ColorOf(way), cell, face),
        };
        Fill(
            paint,
            (Vector3)cell + (Vector3)face * BarWidth,
            along,
            Vector3.Cross(face, along),
            [new(-.5f, -BarWidth), new(.5f, -BarWidth), new(.5f, BarWidth), new(-.5f, BarWidth)]
        );
    }

    static SKColor ColorOf(Vector3Int way) => colors[Array.IndexOf(BlockService.Directions, way)];

    void DrawFace(Vector3Int cell, Vector3Int face, Vector3Int way)
    {
        var across = face == Vector3Int.Up ? Vector3.UnitX : Vector3.UnitY;
        var along = Vector3.Cross(face, across);
        var on = (Vector3)cell + (Vector3)face * 0.5f;
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Color = Shade(ColorOf(way), cell, face),
        };
        Fill(
            paint,
            on,
            along,
            across,
            [new(-.48f, -.48f), new(.48f, -.48f), new(.48f, .48f), new(-.48f, .48f)]
        );

        paint.Color = new(0xFF, 0xFB, 0xF2, 0xE8);
        var facing = Vector3.Dot(way, face);
        if (facing > 0)
            FillDisc(paint, on, along, across);
        else if (facing == 0)
            Fill(
                paint,
                on,
                way,
                Vector3.Cross(face, way),
                [
                    new(-.28f, -.07f),
                    new(0, -.07f),
                    new(0, -.2f),
                    new(.27f, 0),
                    new(0, .2f),
                    new(0, .07f),
                    new(-.28f, .07f),
                ]
            );
    }

    void FillDisc(SKPaint paint, Vector3 on, Vector3 along, Vector3 across) =>
        Fill(
            paint,
            on,
            along,
            across,
            [
                .. Enumerable
                    .Range(0, 20)
                    .Select(i =>
                        Vector2.Transform(
                            new(.18f, 0),
                            Matrix3x2.CreateRotation(i * MathF.Tau / 20)
                        )
                    ),
            ]
        );

    void Fill(SKPaint paint, Vector3 on, Vector3 along, Vector3 across, Vector2[] corners)
    {
        using var path = new SKPathBuilder();
        path.AddPoly([.. corners.Select(c => Project(on + along * c.X + across * c.Y))], true);
        using var built = path.Detach();
        canvas.DrawPath(built, paint);
    }

    /// <summary>Darker on the side and in corners where other blocks stand close.</summary>
    SKColor Shade(SKColor color, Vector3Int cell, Vector3Int face)
    {
        var light =
            face == Vector3Int.Up ? 1.08f
            : face == Vector3Int.Back ? 0.92f
            : 0.78f;
        foreach (var side in BlockService.GetPerpendicularAxes(face))
            if (taken.Contains(cell + face + side))
                light -= 0.09f;
        return new(Scaled(color.Red, light), Scaled(color.Green, light), Scaled(color.Blue, light));
    }

    static byte Scaled(byte part, float light) => (byte)Math.Clamp(part * light, 0, 255);

    SKPoint Project(Vector3 point)
    {
        var p = point - middle;
        return new(center.X + Vector3.Dot(p, right) * scale, center.Y - Vector3.Dot(p, up) * scale);
    }
}
