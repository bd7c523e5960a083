using SkiaSharp;
using Tormel.Game.Base.Themes;
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Progression.Rank;

/// <summary>The way from one rank to the next. Each rank has its colour, and the bar runs from the one to the other.</summary>
public sealed class RankBar : Element
{
    readonly Bar bar = new() { Track = BarTrack };
    readonly Orb from = new();
    readonly Orb to = new();

    public int Rank
    {
        set
        {
            from.Show(value);
            to.Show(value + 1);
            bar.From = (_, _) => from.Color;
            bar.To = (_, _) => to.Color;
            bar.Redraw();
        }
    }

    public RankBar()
        : base("rank bar")
    {
        SizeDelta = new(580, 44);
        bar.Fill();
        this.Put(bar, from.At(new(0, 0.5f)), to.At(new(1, 0.5f)));
        Rank = 0;
    }

    /// <summary>A full bar knocks at the next rank.</summary>
    /// <param name="share">From 0 to 1; more counts as full.</param>
    public void FillTo(float share)
    {
        bar.FillTo(Math.Min(share, 1));
        if (share >= 1)
            Timeline
                .In(Host.Current.Scope)
                .Wait(0.3f)
                .Then(Tweens.PunchScale(to, new(0.2f, 0.2f, 0), 0.3f, 0, 0));
    }

    /// <summary>Light enough to stand out from the sky, by day and by night.</summary>
    static Color BarTrack(IThemeConfig theme, IGround? ground) =>
        theme.Surface.G > 0.5f
            ? Color.White.WithAlpha(0.92f)
            : Color.Lerp(theme.Surface, Color.White, 0.14f);

    protected override void Draw(SKCanvas canvas) =>
        Shades.Draw(canvas, Shapes.Box(0, 0, Size.X, Size.Y), 22, 6, 16, 0.2f);

    sealed class Orb : Element
    {
        readonly UiLabel label = new("", new(40, FontWeight.Black, Tones.White));

        public Color Color { get; private set; }

        public Orb()
            : base("rank")
        {
            SizeDelta = new(84);
            label.SizeDelta = new(62, 50);
            this.Put(label);
        }

        public void Show(int rank)
        {
            var colors = ProgressiveService.IsProgressiveEnabled
                ? Configs.TormelProgressive.ProgressiveLevelUpColors
                : Configs.TormelEndless.EndlessLevelColors;
            Color = colors.GetAtIndexWrapped(rank);
            label.LocalizeTextKey = Kit.Grouped(rank);
            Redraw();
        }

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            Shades.Draw(canvas, box, 30, 6, 14, 0.25f);
            canvas.FillBox(box, 30, Color.White);
            canvas.FillBox(box.Inset(7), 24, Color.Lerp(Color, Color.White, 0.2f), Color);
        }
    }
}
