using SkiaSharp;
using Tormel.Game.App.Themes;

namespace Tormel.Game.Ui.GameScreen;

/// <summary>The way from one rank to the next.</summary>
public sealed class RankBar : Element
{
    readonly Bar bar = new() { To = Tones.Violet, Track = BarTrack };
    readonly Orb from = new(theme => theme.Azure);
    readonly Orb to = new(theme => theme.Violet);

    /// <summary>The player reads it as it is: ranks are counted from 1.</summary>
    public int Rank
    {
        set
        {
            from.Number = value;
            to.Number = value + 1;
        }
    }

    public Bar Bar => bar;

    public RankBar()
        : base("rank bar")
    {
        SizeDelta = new(580, 44);
        bar.Fill();
        this.Put(bar, from.At(new(0, 0.5f)), to.At(new(1, 0.5f)));
        Rank = 1;
    }

    /// <summary>White enough to stand out from a light sky.</summary>
    static Color BarTrack(IThemeConfig theme, IGround? ground) =>
        theme.Surface.G > 0.5f ? Color.White.WithAlpha(0.92f) : theme.Well;

    protected override void Draw(SKCanvas canvas) =>
        Shades.Draw(canvas, Shapes.Box(0, 0, Size.X, Size.Y), 22, 6, 16, 0.2f);

    sealed class Orb : Element
    {
        readonly Func<IThemeConfig, ButtonColors> colors;
        readonly UiLabel label = new("1", new(40, FontWeight.Black, Tones.White));

        public int Number
        {
            set => label.LocalizeTextKey = Kit.Grouped(value);
        }

        public Orb(Func<IThemeConfig, ButtonColors> colors)
            : base("rank")
        {
            this.colors = colors;
            SizeDelta = new(84);
            label.SizeDelta = new(62, 50);
            this.Put(label);
        }

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            var face = colors(Configs.Theme);
            Shades.Draw(canvas, box, 30, 6, 14, 0.25f);
            canvas.FillBox(box, 30, Color.White);
            canvas.FillBox(box.Inset(7), 24, face.Top, face.Face);
        }
    }
}
