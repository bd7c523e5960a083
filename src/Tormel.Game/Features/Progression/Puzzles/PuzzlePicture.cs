using SkiaSharp;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>The whole picture of a puzzle, without cuts.</summary>
sealed class PuzzlePicture : Element
{
    readonly PuzzleScene scene;

    public PuzzlePicture(PuzzleScene scene, float size)
        : base("puzzle picture")
    {
        this.scene = scene;
        SizeDelta = new(size);
        Clips = true;
        foreach (var toy in scene.Toys)
            this.Put(
                new Picture(toy.Picture) { SizeDelta = new(toy.Size * size) }.At(new(toy.X, toy.Y))
            );
    }

    protected override float Bleed => 0;

    protected override void Draw(SKCanvas canvas)
    {
        var size = Size.X;
        canvas.FillBox(Shapes.Box(0, 0, size, size), 0, scene.Sky, scene.Horizon);
        canvas.Glow(new(size * 0.78f, size * 0.2f), size * 0.3f, Color.White.WithAlpha(0.75f));
        canvas.DrawCircle(
            size * 0.78f,
            size * 0.2f,
            size * 0.075f,
            Paints.Fill(Color.Hex(0xFFF3C9))
        );
        Cloud(0.2f, 0.17f, 0.11f);
        Cloud(0.5f, 0.3f, 0.07f);
        Cloud(0.9f, 0.42f, 0.08f);
        // Two hills, the nearer one lighter.
        canvas.DrawOval(
            size * 0.82f,
            size * 1.08f,
            size * 0.62f,
            size * 0.42f,
            Paints.Fill(Color.Lerp(scene.Ground, scene.Horizon, 0.3f))
        );
        canvas.DrawOval(
            size * 0.3f,
            size * 1.14f,
            size * 0.9f,
            size * 0.42f,
            Paints.Fill(scene.Ground)
        );

        void Cloud(float x, float y, float width)
        {
            var paint = Paints.Fill(Color.White.WithAlpha(0.7f));
            canvas.DrawOval(size * x, size * y, size * width, size * width * 0.34f, paint);
            canvas.DrawCircle(
                size * (x - width * 0.25f),
                size * (y - width * 0.2f),
                size * width * 0.42f,
                paint
            );
            canvas.DrawCircle(
                size * (x + width * 0.3f),
                size * (y - width * 0.12f),
                size * width * 0.32f,
                paint
            );
        }
    }
}
