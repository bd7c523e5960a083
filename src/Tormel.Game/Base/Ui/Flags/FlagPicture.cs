using System.Globalization;
using SkiaSharp;

namespace Tormel.Game.Base.Ui.Flags;

/// <summary>How a flag is painted, on a field of 30 x 20.</summary>
sealed class FlagPicture
{
    public const float Width = 30;
    public const float Height = 20;

    readonly List<Action<SKCanvas>> strokes = [];

    /// <param name="recipe">As in `content/names/flags.txt`.</param>
    public FlagPicture(string recipe)
    {
        foreach (var step in recipe.Split(';', StringSplitOptions.TrimEntries))
            strokes.Add(Read(step.Split(' ', StringSplitOptions.RemoveEmptyEntries)));
    }

    public void Draw(SKCanvas canvas)
    {
        foreach (var stroke in strokes)
            stroke(canvas);
    }

    static Action<SKCanvas> Read(string[] words) =>
        words[0] switch
        {
            "rows" => Stripes(words[1..], isUpright: false),
            "columns" => Stripes(words[1..], isUpright: true),
            "cross" => Cross(Number(words[1]), Number(words[2]), Ink(words[3])),
            "plus" => Plus(Number(words[1]), Number(words[2]), Ink(words[3])),
            "corner-cross" => CornerCross(Number(words[1]), Ink(words[2])),
            "corner" => Box(0, 0, Number(words[1]), Number(words[2]), Ink(words[3])),
            "disc" => Disc(Place(words), Number(words[3]), Ink(words[4])),
            "star" => Star(Place(words), Number(words[3]), Ink(words[4])),
            "crescent" => Crescent(Place(words), Number(words[3]), Ink(words[4]), Ink(words[5])),
            "wedge" => Shape(Ink(words[2]), new(0, 0), new(Number(words[1]), 10), new(0, 20)),
            "diamond" => Shape(
                Ink(words[1]),
                new(15, 1.8f),
                new(27.6f, 10),
                new(15, 18.2f),
                new(2.4f, 10)
            ),
            "saltire" => Saltire(Number(words[1]), Ink(words[2])),
            _ => throw new FormatException(words[0]),
        };

    static Action<SKCanvas> Stripes(string[] stripes, bool isUpright)
    {
        var shares = Array.ConvertAll(stripes, stripe =>
            stripe.Contains('*') ? Number(stripe.Split('*')[1]) : 1
        );
        var colors = Array.ConvertAll(stripes, stripe => Ink(stripe.Split('*')[0]));
        var whole = shares.Sum();
        return canvas =>
        {
            var at = 0f;
            for (var i = 0; i < stripes.Length; i++)
            {
                var next = at + shares[i] / whole;
                var box = isUpright
                    ? new SKRect(at * Width, 0, next * Width, Height)
                    : new SKRect(0, at * Height, Width, next * Height);
                canvas.DrawRect(box, Paints.Fill(colors[i]));
                at = next;
            }
        };
    }

    static Action<SKCanvas> Cross(float x, float size, Color color) =>
        Box(0, (Height - size) / 2, Width, size, color) + Box(x - size / 2, 0, size, Height, color);

    static Action<SKCanvas> Plus(float length, float size, Color color) =>
        Box((Width - length) / 2, (Height - size) / 2, length, size, color)
        + Box((Width - size) / 2, (Height - length) / 2, size, length, color);

    static Action<SKCanvas> CornerCross(float size, Color color) =>
        Box(0, 2 * size, 5 * size, size, color) + Box(2 * size, 0, size, 5 * size, color);

    static Action<SKCanvas> Saltire(float size, Color color) =>
        canvas =>
        {
            var line = Paints.Line(color, size);
            canvas.DrawLine(0, 0, Width, Height, line);
            canvas.DrawLine(0, Height, Width, 0, line);
        };

    static Action<SKCanvas> Box(float x, float y, float width, float height, Color color) =>
        canvas => canvas.DrawRect(x, y, width, height, Paints.Fill(color));

    static Action<SKCanvas> Disc(SKPoint at, float radius, Color color) =>
        canvas => canvas.DrawCircle(at, radius, Paints.Fill(color));

    static Action<SKCanvas> Crescent(SKPoint at, float radius, Color color, Color ground) =>
        Disc(at, radius, color) + Disc(new(at.X + radius * 0.25f, at.Y), radius * 0.8f, ground);

    static Action<SKCanvas> Star(SKPoint at, float radius, Color color) =>
        Shape(
            color,
            [
                .. Enumerable
                    .Range(0, 10)
                    .Select(tip =>
                    {
                        var (sin, cos) = MathF.SinCos(tip * MathF.PI / 5);
                        var reach = tip % 2 == 0 ? radius : radius * 0.382f;
                        return new SKPoint(at.X + sin * reach, at.Y - cos * reach);
                    }),
            ]
        );

    static Action<SKCanvas> Shape(Color color, params SKPoint[] corners)
    {
        using var builder = new SKPathBuilder();
        builder.MoveTo(corners[0]);
        foreach (var corner in corners.AsSpan(1))
            builder.LineTo(corner);
        builder.Close();
        var path = builder.Detach();
        return canvas => canvas.DrawPath(path, Paints.Fill(color));
    }

    static SKPoint Place(string[] words) => new(Number(words[1]), Number(words[2]));

    static float Number(string word) => float.Parse(word, CultureInfo.InvariantCulture);

    static Color Ink(string word) => Color.Parse(word);
}
