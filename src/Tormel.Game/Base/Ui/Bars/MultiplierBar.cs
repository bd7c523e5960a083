using SkiaSharp;
using Tormel.Game.Base.Tuning;

namespace Tormel.Game.Base.Ui.Bars;

/// <summary>
/// Fields with "x2", "x3" and so on, and a needle that sweeps over them from left to right, again and again. Where it is
/// stopped, a reward is multiplied.
/// </summary>
public sealed class MultiplierBar : Element
{
    const float Radius = 36;
    static readonly Color warm = Color.Hex(0xFF7A2E);

    readonly UiLabel[] labels;

    public IReadOnlyList<int> Multipliers { get; }

    /// <summary>Seconds of one sweep.</summary>
    public float Seconds { get; init; } =
        Configs.InteractiveCoinMultiplier.InteractiveCoinMultiplierMoveCycleDuration;

    /// <summary>False lets the needle stand where it is.</summary>
    public bool IsMoving { get; set; } = true;

    /// <summary>Where the needle stands, from 0 to below 1.</summary>
    public float Needle
    {
        get;
        set
        {
            var before = Index;
            field = value - MathF.Floor(value);
            Redraw();
            if (Index == before)
                return;
            ShowField();
            Changed?.Invoke(Multiplier);
        }
    }

    public int Index => Math.Min((int)(Needle * Multipliers.Count), Multipliers.Count - 1);

    /// <summary>What the needle points at.</summary>
    public int Multiplier => Multipliers[Index];

    /// <summary>The needle has reached another field.</summary>
    public event Action<int>? Changed;

    /// <param name="multipliers">At least one; without any the reward counts once.</param>
    public MultiplierBar(IReadOnlyList<int> multipliers)
        : base("multiplier bar")
    {
        Multipliers = multipliers.Count > 0 ? multipliers : [1];
        labels = [.. Multipliers.Select(static times => Label(times))];
        for (var i = 0; i < labels.Length; i++)
        {
            labels[i].AnchorMin = new(i / (float)labels.Length, 0);
            labels[i].AnchorMax = new((i + 1) / (float)labels.Length, 1);
            labels[i].SizeDelta = new(-16, 0);
        }
        this.Put(labels);
        ShowField();
        Add(new Sweeping(this));
    }

    /// <summary>The fields that the tuning gives to won levels. One mistake, and there are none.</summary>
    public static int[] ReadFields(string text)
    {
        var pieces = text.Split([',', ';'], StringSplitOptions.RemoveEmptyEntries);
        if (NumberList.Read(pieces) is { } fields)
            return fields;
        Log.Error($"Multipliers: \"{text}\" is no list of numbers");
        return [];
    }

    static UiLabel Label(int times) =>
        Kit.Text($"x{times}", new(56, FontWeight.Black, Tones.White), TextAlign.Center);

    protected override float Bleed => 40;

    protected override Vector2 Measure(float width) => new(720, 112);

    void ShowField()
    {
        for (var i = 0; i < labels.Length; i++)
            labels[i].Alpha = i == Index ? 1 : 0.72f;
    }

    /// <summary>The higher the field, the warmer.</summary>
    Color ColorOf(int field)
    {
        var theme = Configs.Theme;
        var (least, most) = (Multipliers.Min(), Multipliers.Max());
        var share = most == least ? 0 : (Multipliers[field] - least) / (float)(most - least);
        return share < 0.5f
            ? Color.Lerp(theme.Azure.Face, theme.Violet.Top, share * 2)
            : Color.Lerp(theme.Violet.Top, warm, share * 2 - 1);
    }

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        var width = Size.X / Multipliers.Count;
        Shades.Chip(canvas, box, Radius);
        canvas.Save();
        canvas.ClipBox(box, Radius);
        for (var i = 0; i < Multipliers.Count; i++)
        {
            var color = ColorOf(i);
            canvas.FillBox(
                Shapes.Box(i * width, 0, width + 1, Size.Y),
                0,
                i == Index ? Color.Lerp(color, Color.White, 0.18f) : color
            );
            if (i > 0)
                canvas.FillBox(
                    Shapes.Box(i * width - 2, 0, 4, Size.Y),
                    0,
                    Color.White.WithAlpha(0.28f)
                );
        }
        canvas.Restore();
        DrawNeedle(canvas, Needle * Size.X);
    }

    /// <summary>It points at the number from above and below, and covers nothing of it.</summary>
    void DrawNeedle(SKCanvas canvas, float x)
    {
        DrawPoint(canvas, x, -22, 1.2f);
        DrawPoint(canvas, x, Size.Y + 14, -0.7f);
    }

    static void DrawPoint(SKCanvas canvas, float x, float y, float size)
    {
        using var outline = new SKPathBuilder();
        outline.MoveTo(x - 24 * size, y);
        outline.LineTo(x + 24 * size, y);
        outline.LineTo(x, y + 36 * size);
        outline.Close();
        using var point = outline.Detach();
        canvas.DrawPath(point, Paints.Line(Color.White, 14));
        canvas.DrawPath(point, Paints.Fill(Configs.Theme.Sun.Face));
    }

    sealed class Sweeping(MultiplierBar bar) : Behaviour
    {
        protected override void OnUpdate()
        {
            if (bar.IsMoving && bar.Seconds > 0)
                bar.Needle += Host.Current.Clock.UnscaledDelta / bar.Seconds;
        }
    }
}
