using SkiaSharp;

namespace Tormel.Game.Base.Ui.Panels;

/// <summary>
/// A dotted way that winds through places of its parent, for maps. What has been walked is coloured.
/// </summary>
public sealed class MapLine : Element
{
    const float Dot = 22;
    const float Step = 44;

    readonly Vector2[] places;

    /// <summary>The way that is still to go.</summary>
    public Tone Ahead { get; init; } = static (theme, _) => theme.Lip;

    /// <summary>How many places have been reached; a fraction is on the way to the next.</summary>
    public float Walked
    {
        get;
        set => SetLook(ref field, value);
    }

    /// <param name="places">From the lower left corner of the parent, in pixels.</param>
    public MapLine(params Vector2[] places)
        : base("map line")
    {
        this.places = places;
        Fill();
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (var leg = 0; leg + 1 < places.Length; leg++)
        {
            var (from, to) = (places[leg], places[leg + 1]);
            // Every second leg swings to the other side.
            var aside = new Vector2(to.Y - from.Y, from.X - to.X) * (leg % 2 == 0 ? 0.2f : -0.2f);
            var beside = (from + to) / 2 + aside;
            var dots = Math.Max(2, (int)(Vector2.Distance(from, to) * 1.08f / Step));
            for (var i = 1; i < dots; i++)
            {
                var share = i / (float)dots;
                var spot = BezierMath.GetPoint(from, beside, to, share);
                var color = leg + share < Walked - 1 ? Configs.Theme.Sun.Face : Ahead.Now();
                canvas.DrawCircle(spot.X, Size.Y - spot.Y, Dot / 2, Paints.Fill(color));
            }
        }
    }
}
