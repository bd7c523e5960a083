using SkiaSharp;

namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>A dot for each little world, between arrows that lead to those next to it.</summary>
sealed class DioramaSteps : Row
{
    readonly Dots dots = new();
    readonly UiButton before;
    readonly UiButton after;

    public DioramaSteps(Action<int> turn)
    {
        before = Kit.IconButton("back", () => turn(-1), 40).Sized(72, 78);
        after = Kit.IconButton("forward", () => turn(1), 40).Sized(72, 78);
        Spacing = 28;
        this.Put(before, dots, after);
    }

    /// <param name="last">The last one that can be looked at.</param>
    public void Show(int shown, int last, int count)
    {
        dots.Show(shown, count);
        // They keep their places, so that the dots don't jump.
        (before.Alpha, before.IsInteractive) = shown > 0 ? (1, true) : (0, false);
        (after.Alpha, after.IsInteractive) = shown < last ? (1, true) : (0, false);
    }

    sealed class Dots() : Element("dots")
    {
        const float Pitch = 44;

        int shown;
        int count;

        public void Show(int shown, int count)
        {
            (this.shown, this.count) = (shown, count);
            SizeDelta = new(count * Pitch, 30);
            Redraw();
        }

        protected override void Draw(SKCanvas canvas)
        {
            // White would be lost in the morning sky.
            var color = Configs.Theme.IsDark() ? Color.White : Configs.Theme.Violet.Face;
            for (var i = 0; i < count; i++)
                canvas.DrawCircle(
                    (i + 0.5f) * Pitch,
                    Size.Y / 2,
                    i == shown ? 13 : 10,
                    Paints.Fill(color.WithAlpha(i == shown ? 1 : 0.45f))
                );
        }
    }
}
