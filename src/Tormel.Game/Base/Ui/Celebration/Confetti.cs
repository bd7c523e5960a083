using SkiaSharp;

namespace Tormel.Game.Base.Ui.Celebration;

/// <summary>Thrown up from both lower corners of the window, then drifting down.</summary>
public sealed class Confetti : Element
{
    const float RiseTime = 1;
    const float FallTime = 3.2f;

    const float RayTime = 1.1f;
    const float RayPause = 1.1f;

    /// <summary>Width of the window that the pieces are spread over; others draw them together or apart.</summary>
    const float UsualWidth = 3072;

    /// <summary>Width of the soft edges of pieces in front.</summary>
    const float NearBlur = 7;

    readonly Piece[] pieces;
    readonly bool isNear;
    readonly bool hasRays;
    readonly SKPath[] shapes;
    readonly float size;
    ConfettiSheet? sheet;
    float time;

    /// <param name="isNear">A few large pieces out of focus, for in front of everything.</param>
    /// <param name="look">Something else than strips of paper.</param>
    public Confetti(bool isNear = false, ConfettiLook? look = null)
        : base("confetti")
    {
        look ??= ConfettiLook.Paper;
        this.isNear = isNear;
        hasRays = look.Rays;
        // Blurred pieces are large already, and dear to draw.
        size = isNear ? 1 : look.Size;
        shapes = [.. look.Shapes.Select(SKPath.ParseSvgPathData)];
        var random = new Random(isNear ? 9 : 5);
        pieces =
        [
            .. Enumerable
                .Range(0, (int)(CountOf(isNear, look.Rays) / size))
                .Select(i => Piece.Throw(random, i, isNear, look.Colors)),
        ];
        Fill();
        Add(new Falling(this));
    }

    /// <summary>Rays fill the window, so none of them may pass in front of what is to be read.</summary>
    static int CountOf(bool isNear, bool hasRays) =>
        (isNear, hasRays) switch
        {
            (true, true) => 0,
            (true, false) => 44,
            (false, true) => 100,
            _ => 150,
        };

    protected override float Bleed => 2000;

    protected override void Destroyed()
    {
        base.Destroyed();
        foreach (var shape in shapes)
            shape.Dispose();
        sheet?.Dispose();
    }

    protected override void Draw(SKCanvas canvas)
    {
        sheet ??= new(
            shapes,
            isNear ? NearBlur : 0,
            Host.Current.Screen.Scale * (hasRays ? 4 : 1.25f * size),
            pieces.Length
        );
        for (var i = 0; i < pieces.Length; i++)
            if (hasRays)
                Shoot(pieces[i], i / (float)pieces.Length);
            else
                Throw(pieces[i]);
        sheet.Draw(canvas);
    }

    /// <summary>Away from the foot of the window, faster and longer the farther it has come.</summary>
    /// <param name="share">Its place among the rays; they start one after the other, all the time.</param>
    void Shoot(Piece piece, float share)
    {
        var age = time - share * RayPause;
        if (age <= 0)
            return;
        var way = age / RayTime % 1;
        var fade = Math.Clamp((RiseTime + FallTime - time) / 0.6f, 0, 1) * Math.Min(1, way * 5);
        var form = SKMatrix.CreateScale(
            piece.Size * (0.7f + 2.2f * way),
            piece.Size * (0.8f + 5 * way)
        );
        // Neighbours in time are far apart in the fan.
        var place = form.PostConcat(SKMatrix.CreateTranslation(0, -220 - 2400 * way * way))
            .PostConcat(SKMatrix.CreateRotationDegrees((share * 61 % 1 - 0.5f) * 170))
            .PostConcat(SKMatrix.CreateTranslation(Size.X / 2, Size.Y + 120));
        Add(piece, place, 0.8f * fade);
    }

    void Throw(Piece piece)
    {
        var fallen = Math.Max(0, time - RiseTime);
        var fade = Math.Clamp((RiseTime + FallTime - time) / 0.6f, 0, 1);
        if (fade == 0)
            return;
        var up = Ease.OutCubic(Math.Clamp(time / RiseTime, 0, 1));
        // Those in front stay beside what is to be read in a narrow window.
        var spread = Math.Max(Host.Current.Screen.Area.Width / UsualWidth, isNear ? 1 : 0);
        var start = new Vector2(Size.X / 2 + MathF.Sign(piece.Top.X) * 1500 * spread, Size.Y + 80);
        var top = new Vector2(Size.X / 2 + piece.Top.X * spread, piece.Top.Y);
        var place = Vector2.Lerp(start, top, up);
        place.Y += fallen * piece.Speed;
        place.X += MathF.Sin(fallen * 2 + piece.Turn) * 30;
        // Flat pieces are seen from the side now and then.
        var form = SKMatrix.CreateScale(
            piece.Size * size,
            piece.Size * size * (0.35f + 0.65f * MathF.Abs(MathF.Cos(time * 2 + piece.Turn)))
        );
        var turned = form.PostConcat(
            SKMatrix.CreateRotationDegrees(piece.Turn * 57 + time * piece.Spin)
        );
        Add(piece, turned.PostConcat(SKMatrix.CreateTranslation(place.X, place.Y)), 0.92f * fade);
    }

    void Add(Piece piece, SKMatrix place, float strength) =>
        sheet!.Add(piece.Shape % shapes.Length, place, piece.Color.WithAlpha(strength));

    readonly record struct Piece(
        Vector2 Top,
        float Speed,
        float Turn,
        float Spin,
        float Size,
        int Shape,
        Color Color
    )
    {
        public static Piece Throw(Random random, int index, bool isNear, Color[] colors)
        {
            float Between(float low, float high) => low + (high - low) * random.NextSingle();
            var side = index % 2 == 0 ? -1 : 1;
            var inwards = random.NextSingle();
            return new(
                new(
                    side * (1380 - inwards * (isNear ? 820 : 1480)),
                    Between(-260, 1500) * (1 - 0.25f * inwards)
                ),
                Between(90, 240),
                Between(0, 6.28f),
                Between(-160, 160),
                Between(0.6f, 1.25f) * (isNear ? 1.9f : 1),
                random.Next(5),
                colors[random.Next(colors.Length)]
            );
        }
    }

    sealed class Falling(Confetti confetti) : Behaviour
    {
        protected override void OnUpdate()
        {
            confetti.time += Host.Current.Clock.UnscaledDelta;
            confetti.Redraw();
            if (confetti.time > RiseTime + FallTime)
                confetti.Destroy();
        }
    }
}
