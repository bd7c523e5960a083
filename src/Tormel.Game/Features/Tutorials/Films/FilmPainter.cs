using SkiaSharp;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.Tutorials.Films;

/// <summary>Draws the blocks of a film: real ones, photographed by the game's renderer.</summary>
static class FilmPainter
{
    const float Half = 0.4825f;
    const float SignSize = 0.5f;

    static readonly Dictionary<Vector3Int, Color> colors = new()
    {
        [new(1, 0, 0)] = Color.Hex(0xFFA41B),
        [new(-1, 0, 0)] = Color.Hex(0xFF5550),
        [new(0, 1, 0)] = Color.Hex(0x1C93FF),
        [new(0, -1, 0)] = Color.Hex(0x7B57F5),
        [new(0, 0, -1)] = Color.Hex(0x12B886),
        [new(0, 0, 1)] = Color.Hex(0xF2549B),
    };

    /// <summary>The sides that are seen: where each looks, and what is right and up on it.</summary>
    static readonly (Vector3 Normal, Vector3 Right, Vector3 Up)[] sides =
    [
        (Vector3.UnitY, Vector3.UnitX, Vector3.UnitZ),
        (-Vector3.UnitZ, Vector3.UnitX, Vector3.UnitY),
        (Vector3.UnitX, Vector3.UnitZ, Vector3.UnitY),
    ];

    /// <summary>Has the renderer take the photographs before the film begins.</summary>
    public static void Prepare(Film film)
    {
        foreach (var block in film.Blocks)
            Host.Current.Interface.Sprites.Photograph(NameOf(block), () => Build(block));
    }

    public static void Draw(SKCanvas canvas, Vector3 at, FilmBlock block, float size, float alpha)
    {
        if (Host.Current.Interface.Sprites.Find(NameOf(block)) is not { } picture)
            return;
        var depth = canvas.Save();
        var place = PaperView.Project(at);
        canvas.Translate(place.X, place.Y);
        canvas.Scale(size);
        if (alpha < 1 && block.Sign.Length > 0)
            canvas.SaveLayer(Paints.Fade(alpha));
        var width = PaperView.BlockSize;
        var strength = block.Sign.Length > 0 ? 1 : alpha;
        picture.Draw(
            canvas,
            Shapes.Box(-width / 2, -width / 2, width, width),
            Color.White.WithAlpha(strength)
        );
        if (block.Sign.Length > 0)
            foreach (var side in sides)
                DrawSign(canvas, block.Sign, side, hasFrame: block.Look != FilmLook.Slime);
        canvas.RestoreToCount(depth);
    }

    static string NameOf(FilmBlock block) =>
        $"film {block.Look} {block.Way} {block.Model} {block.Color} {(block.Sign.Length > 0 ? "signed" : "")}";

    static SceneTree Build(FilmBlock block)
    {
        var scene = new SceneTree(static error => Log.Error($"{error}"));
        var color = block.Color ?? colors.GetValueOrDefault(block.Way, Color.Hex(0x8467FF));
        if (block.Look == FilmLook.Slime)
        {
            Add(1, Color.Hex(0x9BD62C), Finish.Jelly);
            return scene;
        }
        if (block.Sign.Length > 0)
            Add(1, Color.Hex(0xFFF9EC));
        else if (block.Look == FilmLook.Gold)
            Add(1, Color.Hex(0xFFBF1F), Finish.Metal);
        else if (block.Look == FilmLook.Stone)
            Add(1, Color.Hex(0x4B4480));
        else
            Add(block.Look == FilmLook.Plain ? 1 : 0.82f, color);
        if (block.Look == FilmLook.Ice)
            Add(1, Color.Hex(0x7FD4FF), Finish.Glass, isShell: true);
        return scene;

        void Add(float size, Color color, Finish finish = Finish.Vinyl, bool isShell = false)
        {
            var node = scene.Create("block");
            node.LocalScale = new(size);
            if (block.Way != Vector3Int.Zero)
                node.LocalRotation = Rotations.Look(block.Way);
            node.Add(
                new ModelRenderer
                {
                    Model = block.Model ?? "block",
                    Color = color,
                    Finish = finish,
                    HasArrow = !isShell && block.Sign.Length == 0 && block.Way != Vector3Int.Zero,
                    Alpha = isShell ? 0.6f : 1,
                    IsInPile = !isShell,
                }
            );
        }
    }

    static void DrawSign(
        SKCanvas canvas,
        string sign,
        (Vector3 Normal, Vector3 Right, Vector3 Up) side,
        bool hasFrame
    )
    {
        const float TextSize = 100;
        canvas.Save();
        var middle = PaperView.Project(side.Normal * Half);
        var (right, up) = (PaperView.Project(side.Right), PaperView.Project(side.Up));
        canvas.Concat(new SKMatrix(right.X, -up.X, middle.X, right.Y, -up.Y, middle.Y, 0, 0, 1));
        if (hasFrame)
            canvas.Outline(
                SKRect.Create(-0.36f, -0.36f, 0.72f, 0.72f),
                0.08f,
                Color.Hex(0x7B57F5),
                0.1f
            );
        canvas.Scale(SignSize / TextSize);
        var font = Fonts.Get(FontWeight.Black, TextSize);
        var baseline = font.Metrics.CapHeight / 2;
        var ink = Paints.Fill(Color.Hex(0x2A2257));
        canvas.DrawText(sign, 0, baseline, SKTextAlign.Center, font, ink);
        canvas.Restore();
    }
}
