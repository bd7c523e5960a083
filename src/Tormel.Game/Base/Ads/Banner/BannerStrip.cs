using SkiaSharp;

namespace Tormel.Game.Base.Ads.Banner;

/// <summary>
/// The strip itself, in the corner that a wide window has free, so that nothing else has to make room. A desktop has no
/// adverts to put in: it shows the game's own name.
/// </summary>
sealed class BannerStrip : Element
{
    const float Margin = 40;
    static readonly Vector2 size = new(880, 150);

    /// <summary>Over all screens, below breaks.</summary>
    const int Order = 900;

    readonly Color color;

    BannerStrip(InterfaceRoot root, Color color)
        : base("banner")
    {
        (Root, this.color) = (root, color);
        CatchesPointer = true;
        this.Put(Kit.Text("Tormel", UiLabelStyle.CardTitle, TextAlign.Center));
        Children.OfType<Element>().Single().Fill();
    }

    public InterfaceRoot Root { get; }

    public static BannerStrip Show(Color color)
    {
        var root = Host.Current.Interface.AddRoot("banner", Order, RootArea.Window);
        var strip = new BannerStrip(root, color);
        root.Put(strip);
        strip.Sized(size.X, size.Y).At(Vector2.Zero, Margin, Margin).Pivot = Vector2.Zero;
        return strip;
    }

    protected override void Draw(SKCanvas canvas) =>
        canvas.FillBox(Shapes.Box(0, 0, Size.X, Size.Y), Margin, color);
}
