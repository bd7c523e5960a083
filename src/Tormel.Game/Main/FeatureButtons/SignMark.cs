using SkiaSharp;

namespace Tormel.Game.Main.FeatureButtons;

/// <summary>The red mark on a way into a feature: an exclamation mark that moves in its turn, or a quiet dot.</summary>
sealed class SignMark : Element
{
    readonly Func<News> news;
    readonly Badge badge;
    readonly Dot dot = new();

    /// <param name="turn">When the exclamation mark's turn to move comes: the lowest first.</param>
    public SignMark(Func<News> news, int turn, float height = 46)
        : base("mark")
    {
        this.news = news;
        badge = new Badge("!", height);
        badge.Add(new BadgeShake { Order = turn });
        SizeDelta = new(height);
        this.Put(badge, dot);
        Refresh();
    }

    public static SignMark Of(Sign sign, float height = 46) =>
        new(() => sign.News, sign.Turn, height);

    public void Refresh()
    {
        var now = news();
        badge.Active = now == News.Waiting;
        dot.Active = now == News.New;
    }

    sealed class Dot : Element
    {
        const float Rim = 4;

        public Dot()
            : base("dot") => SizeDelta = new(28);

        protected override void Draw(SKCanvas canvas)
        {
            var box = Shapes.Box(0, 0, Size.X, Size.Y);
            canvas.FillBox(box, Size.X / 2, Color.White);
            canvas.FillBox(box.Inset(Rim), Size.X / 2 - Rim, Tones.Coral.Now());
        }
    }
}
