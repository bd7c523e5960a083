using SkiaSharp;

namespace Tormel.Game.Services.Tutorials.Films;

/// <summary>Draws a block as the player sees it on the pile: from the front, the right and above.</summary>
static class FilmCube
{
    const float Half = 0.475f;

    // One cell along each axis on the paper, y down.
    static readonly Vector2 x = new(0.8f, 0.37f);
    static readonly Vector2 y = new(0, -0.93f);
    static readonly Vector2 z = new(0.8f, -0.37f);

    static readonly Dictionary<Vector3Int, Color> colors = new()
    {
        [new(1, 0, 0)] = Color.Hex(0xFFA41B),
        [new(-1, 0, 0)] = Color.Hex(0xFF5550),
        [new(0, 1, 0)] = Color.Hex(0x1C93FF),
        [new(0, -1, 0)] = Color.Hex(0x7B57F5),
        [new(0, 0, -1)] = Color.Hex(0x12B886),
        [new(0, 0, 1)] = Color.Hex(0xF2549B),
    };

    /// <summary>A side of the cube: where it looks, what is right and up on it, and how much light it gets.</summary>
    static readonly (Vector3Int Normal, Vector3Int Right, Vector3Int Up, float Light)[] sides =
    [
        (new(0, 1, 0), new(1, 0, 0), new(0, 0, 1), 1.12f),
        (new(0, 0, -1), new(1, 0, 0), new(0, 1, 0), 0.97f),
        (new(1, 0, 0), new(0, 0, 1), new(0, 1, 0), 0.8f),
    ];

    /// <summary>Its outline on the paper, from corner to corner.</summary>
    static readonly Vector2[] outline =
    [
        Project(new(-Half, -Half, -Half)),
        Project(new(-Half, Half, -Half)),
        Project(new(-Half, Half, Half)),
        Project(new(Half, Half, Half)),
        Project(new(Half, -Half, Half)),
        Project(new(Half, -Half, -Half)),
    ];

    /// <summary>From cells to the paper, in cells.</summary>
    public static Vector2 Project(Vector3 point) => x * point.X + y * point.Y + z * point.Z;

    /// <summary>What lies nearer to the eye is drawn later.</summary>
    public static float Nearness(Vector3 point) => point.X + point.Y - point.Z;

    public static void Draw(SKCanvas canvas, Vector3 at, FilmBlock block, float size, float alpha)
    {
        var depth = canvas.Save();
        var place = Project(at);
        canvas.Translate(place.X, place.Y);
        canvas.Scale(size);
        if (alpha < 1)
            canvas.SaveLayer(Paints.Fade(alpha));
        var color = ColorOf(block);
        DrawBody(canvas, Lit(color, 0.9f));
        foreach (var side in sides)
            DrawSide(canvas, block, side, color);
        if (block.Look == FilmLook.Ice)
            DrawIce(canvas);
        canvas.RestoreToCount(depth);
    }

    /// <summary>Shows between the sides, whose corners are round.</summary>
    static void DrawBody(SKCanvas canvas, Color color)
    {
        using var body = new SKPathBuilder();
        foreach (var corner in outline)
        {
            // A little smaller, so that it doesn't show around them.
            var (left, top) = (corner.X * 0.94f, corner.Y * 0.94f);
            if (corner == outline[0])
                body.MoveTo(left, top);
            else
                body.LineTo(left, top);
        }
        body.Close();
        using var path = body.Detach();
        canvas.DrawPath(path, Paints.Fill(color));
    }

    static Color ColorOf(FilmBlock block) =>
        block.Look switch
        {
            FilmLook.Gold => Color.Hex(0xFFC531),
            FilmLook.Slime => Color.Hex(0x7ED957),
            FilmLook.Stone => Color.Hex(0xA9A3C9),
            _ => colors.GetValueOrDefault(block.Way, Color.Hex(0x8467FF)),
        };

    static void DrawSide(
        SKCanvas canvas,
        FilmBlock block,
        (Vector3Int Normal, Vector3Int Right, Vector3Int Up, float Light) side,
        Color color
    )
    {
        canvas.Save();
        var middle = Project((Vector3)side.Normal * Half);
        var (right, up) = (Project(side.Right), Project(side.Up));
        canvas.Concat(new SKMatrix(right.X, -up.X, middle.X, right.Y, -up.Y, middle.Y, 0, 0, 1));
        var box = SKRect.Create(-Half, -Half, 2 * Half, 2 * Half);
        canvas.FillBox(box, 0.11f, Lit(color, side.Light));
        if (block.Sign.Length > 0)
            DrawSign(canvas, block.Sign);
        else if (block.Way != Vector3Int.Zero)
            DrawArrow(canvas, block.Way, side);
        canvas.Restore();
    }

    static void DrawArrow(
        SKCanvas canvas,
        Vector3Int way,
        (Vector3Int Normal, Vector3Int Right, Vector3Int Up, float Light) side
    )
    {
        var ink = Color.Hex(0xFFFBF2);
        if (way == side.Normal)
            canvas.DrawCircle(0, 0, 0.185f, Paints.Fill(ink));
        else if (way == -side.Normal)
            canvas.DrawCircle(0, 0, 0.15f, Paints.Line(ink, 0.09f));
        else
        {
            var along = new Vector2(Dot(way, side.Right), -Dot(way, side.Up));
            var tip = along * 0.225f;
            var across = new Vector2(-along.Y, along.X) * 0.155f;
            canvas.DrawLine(-along.X * 0.215f, -along.Y * 0.215f, 0, 0, Paints.Line(ink, 0.136f));
            using var head = new SKPathBuilder();
            head.MoveTo(across.X, across.Y);
            head.LineTo(tip.X, tip.Y);
            head.LineTo(-across.X, -across.Y);
            head.Close();
            using var path = head.Detach();
            canvas.DrawPath(path, Paints.Fill(ink));
            canvas.DrawPath(path, Paints.Line(ink, 0.08f));
        }
    }

    static void DrawSign(SKCanvas canvas, string sign)
    {
        const float TextSize = 100;
        canvas.Save();
        canvas.Scale(0.6f / TextSize);
        var font = Fonts.Get(FontWeight.Black, TextSize);
        var baseline = font.Metrics.CapHeight / 2;
        canvas.DrawText(sign, 0, baseline, SKTextAlign.Center, font, Paints.Fill(Color.White));
        canvas.Restore();
    }

    /// <summary>A clear shell, a little larger than the block in it.</summary>
    static void DrawIce(SKCanvas canvas)
    {
        canvas.Scale(1.12f);
        foreach (var side in sides)
        {
            canvas.Save();
            var middle = Project((Vector3)side.Normal * Half);
            var (right, up) = (Project(side.Right), Project(side.Up));
            canvas.Concat(
                new SKMatrix(right.X, -up.X, middle.X, right.Y, -up.Y, middle.Y, 0, 0, 1)
            );
            var box = SKRect.Create(-Half, -Half, 2 * Half, 2 * Half);
            canvas.FillBox(box, 0.1f, Color.Hex(0xC9F0FF, 0.5f));
            canvas.Outline(box, 0.1f, Color.White.WithAlpha(0.8f), 0.03f);
            canvas.DrawLine(-0.3f, -0.1f, -0.08f, -0.32f, Paints.Line(Color.White, 0.05f));
            canvas.Restore();
        }
    }

    static int Dot(Vector3Int a, Vector3Int b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;

    static Color Lit(Color color, float light) =>
        light > 1
            ? Color.Lerp(color, Color.White, light - 1)
            : new Color(color.R * light, color.G * light, color.B * light, color.A);
}
