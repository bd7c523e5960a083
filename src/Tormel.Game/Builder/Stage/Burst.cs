using SkiaSharp;

namespace Tormel.Game.Builder.Stage;

/// <summary>Small things that fly apart from a place and are gone.</summary>
sealed class Burst : Element
{
    internal const string Star = "M0 -20 Q3 -3 20 0 Q3 3 0 20 Q-3 3 -20 0 Q-3 -3 0 -20 Z";
    const string Leaf = "M-18 0 C-8 -14 10 -14 18 0 C10 10 -8 10 -18 0 Z";
    const string Ball = "M-16 0 A16 16 0 1 1 16 0 A16 16 0 1 1 -16 0 Z";

    /// <param name="Weight">How strongly gravity pulls them, 1 like a stone; those below zero rise.</param>
    sealed record Kind(
        string Shape,
        int Count,
        float Reach,
        float Weight,
        float Seconds,
        float Size,
        params uint[] Colors
    )
    {
        public SKPath Path { get; } = SKPath.ParseSvgPathData(Shape);

        /// <summary>How far a ring of light runs outwards.</summary>
        public float Ring { get; init; }
    }

    static readonly Dictionary<string, Kind> kinds = new()
    {
        ["confetti"] = new(Star, 10, 150, -0.11f, 0.6f, 1.2f, 0xFFF3B8, 0xFFFFFF, 0xFFD95C)
        {
            Ring = 120,
        },
        ["fanfare"] = new(
            Star,
            22,
            260,
            0.1f,
            0.9f,
            1.5f,
            0xFFD95C,
            0xFFFFFF,
            0xFF7DBB,
            0x5CC8FF,
            0x35DDA6
        )
        {
            Ring = 210,
        },
        ["dust"] = new(Ball, 7, 64, 0, 0.35f, 1.1f, 0xF6F2E4, 0xFFFFFF),
        ["poof"] = new(Ball, 9, 70, -0.4f, 0.45f, 2, 0xFFFFFF, 0xEAF4FF),
        ["vine-hit"] = new(Leaf, 6, 110, 0.37f, 0.7f, 1, 0x4FA64A, 0x98DB62, 0xF2549B),
        ["vine-hint"] = new(Star, 5, 50, -0.1f, 0.8f, 1, 0xFFFFFF),
        ["splash"] = new(Ball, 12, 100, 0.34f, 0.6f, 0.8f, 0xA9ECFF, 0x46C4F2, 0xFFFFFF),
        ["sparkle"] = new(Star, 14, 130, -0.1f, 0.8f, 1.3f, 0xFFD95C, 0xFFFFFF),
        ["coin-pop"] = new(Ball, 6, 60, -0.5f, 0.5f, 0.7f, 0xFFC531, 0xFFD95C),
    };

    readonly Kind kind;
    float share;

    protected override float Bleed => 420;

    Burst(Kind kind)
        : base("burst") => this.kind = kind;

    /// <summary>Nothing for an effect that has no look.</summary>
    public static void Play(Element layer, string name, Vector2 at)
    {
        if (!kinds.TryGetValue(name, out var kind))
            return;
        var burst = new Burst(kind) { SizeDelta = Vector2.Zero };
        layer.Put(burst.At(Vector2.Zero, at.X, at.Y));
        Timeline
            .In(Host.Current.Scope)
            .Then(Tweens.Float(0, 1, kind.Seconds, burst.Show).By(Ease.Linear))
            .OnComplete(burst.Destroy);
    }

    void Show(float now) => SetLook(ref share, now);

    protected override void Draw(SKCanvas canvas)
    {
        var out1 = Ease.OutCubic(share);
        if (kind.Ring > 0)
            canvas.DrawCircle(
                0,
                0,
                30 + kind.Ring * out1,
                Paints.Line(Color.White.WithAlpha(0.8f * (1 - out1)), 26 * (1 - out1))
            );
        var alpha = Math.Min(1, 3 * (1 - share));
        var age = share * kind.Seconds;
        // From the origin: half of the gravity times the square of the time. The canvas counts downwards.
        var fallen = Host.Current.Scene.Gravity2D * kind.Weight * (age * age * 50);
        for (var i = 0; i < kind.Count; i++)
        {
            // Evenly around, yet no two alike.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / kind.Count + i * i % 5 * 0.2f);
            var reach = kind.Reach * (0.6f + i * 7 % 5 * 0.12f) * out1;
            canvas.Save();
            canvas.Translate(cos * reach + fallen.X, sin * reach * 0.8f - fallen.Y);
            canvas.RotateDegrees(i * 40 + 160 * share);
            canvas.Scale(kind.Size * (0.5f + i * 3 % 4 * 0.2f) * (1 - 0.5f * share));
            var color = Color.Hex(kind.Colors[i % kind.Colors.Length], alpha);
            canvas.DrawPath(kind.Path, Paints.Fill(color));
            canvas.Restore();
        }
    }
}
