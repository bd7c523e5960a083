using SkiaSharp;

namespace Tormel.Game.Builder.Store;

/// <summary>A dash for each level, lit up to the one that is reached.</summary>
sealed class Pips : Element
{
    const float Long = 46;
    const float Thick = 14;
    const float Gap = 10;

    readonly int count;

    public int Lit
    {
        get;
        set => SetLook(ref field, value);
    }

    public Pips(int count)
        : base("pips") => this.count = count;

    protected override Vector2 Measure(float width) => new(count * (Long + Gap) - Gap, Thick);

    protected override void Draw(SKCanvas canvas)
    {
        for (var i = 0; i < count; i++)
            canvas.FillBox(
                Shapes.Box(i * (Long + Gap), 0, Long, Thick),
                Thick / 2,
                i < Lit ? Tones.Sun.Now() : Configs.Theme.Lip
            );
    }
}
