using SkiaSharp;

namespace Tormel.Game.Blocks.Interface;

/// <summary>A tool for the present level: how many are left stands on its corner, what one costs at its foot.</summary>
public class ToolButton : UiButton
{
    readonly Badge count = new("", 48) { Tone = Tones.Violet };
    readonly Tag tag = new();
    readonly Clock clock = new();

    public UiIcon Icon { get; }

    /// <summary>How many the player has; null or 0 shows none.</summary>
    public int? Count
    {
        set
        {
            count.Active = value > 0;
            if (value > 0)
                count.Text = $"{value}";
        }
    }

    /// <summary>What one costs, in coins; null = nothing.</summary>
    public int? Price
    {
        set => tag.Show(value is { } price ? Kit.Coins(price, size: 30) : null);
    }

    /// <summary>One can be had for a short break, so many at once.</summary>
    public int? Break
    {
        set =>
            tag.Show(
                value is { } amount
                    ? Kit.Row(
                        Kit.Icon("video", 34, Tones.Accent),
                        Kit.Text($"+{amount}", new(30, FontWeight.Black, Tones.Ink))
                    )
                    : null
            );
    }

    /// <summary>The share of the time that it still has to rest; 0 = it can be used.</summary>
    public float Rest
    {
        set => clock.Share = value;
    }

    /// <summary>The player has it in hand.</summary>
    public bool IsSelected
    {
        set => Style = value ? UiButtonStyle.Violet : UiButtonStyle.Light;
    }

    public ToolButton(string icon)
        : this(Kit.Icon(icon, 84, Tones.Accent)) { }

    ToolButton(UiIcon icon)
        : base(icon)
    {
        Icon = icon;
        Inset = 10;
        clock.Fill();
        this.Put(clock, count.At(Vector2.One, -12, -12), tag.At(new(0.5f, 0), 0, 10));
        Count = null;
        Price = null;
    }

    /// <summary>A small white plate.</summary>
    sealed class Tag : Element, IGround
    {
        Row? content;

        public Color Ink => Configs.Theme.Ink;
        public Color Ink2 => Configs.Theme.Ink2;

        public Tag()
            : base("tag") => SizeDelta = new(116, 46);

        public void Show(Row? row)
        {
            content?.Destroy();
            content = row;
            Active = row != null;
            if (row == null)
                return;
            row.Spacing = 6;
            this.Put(row);
        }

        protected override float Bleed => 48;

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Chip(canvas, box, Size.Y / 2);
            canvas.FillBox(box, Size.Y / 2, Configs.Theme.Surface);
        }
    }

    /// <summary>Covers the icon, less and less.</summary>
    sealed class Clock : Element
    {
        public float Share
        {
            get;
            set => SetLook(ref field, value);
        }

        public Clock()
            : base("clock") { }

        protected override void Draw(SKCanvas canvas)
        {
            if (Share <= 0)
                return;
            var (middle, radius) = (Size / 2, Math.Min(Size.X, Size.Y) * 0.32f);
            var box = Shapes.Box(middle.X - radius, middle.Y - radius, 2 * radius, 2 * radius);
            canvas.DrawArc(
                box,
                -90,
                -360 * Math.Min(Share, 1),
                useCenter: true,
                Paints.Fill(Configs.Theme.Violet.Face.WithAlpha(0.55f))
            );
        }
    }
}
