/*
 * Paints a racer as a white disc with a coloured one inside it. The constructor picks the colour
 * by the racer's id and lays a star or a letter on top, scaled to the given size.
 */
using SkiaSharp;

namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>A racer as a round piece with the first letter of the name; the player's has a star.</summary>
sealed class RacerMark : Element
{
    /// <summary>Those of the blocks.</summary>
    static readonly Color[] colors =
    [
        Color.Hex(0x7B57F5),
        Color.Hex(0xFF8A1F),
        Color.Hex(0x12B886),
        Color.Hex(0x1C93FF),
        Color.Hex(0xF2549B),
    ];

    readonly Color color;

    public RacerMark(GameEntity racer, float size)
        : base("racer")
    {
        // The id is used as an index unchecked: it must be 0 to 4, or this throws.
        color = colors[racer.dailyRacePlayerId.Value];
        SizeDelta = new(size);
        // Take(1) turns an empty name into an empty label, where reading its first character would
        // throw.
        this.Put(
            racer.isDailyRaceSelf
                ? Kit.Icon("star-plain", size * 0.56f, Tones.Sun)
                : new NameLabel(
                    string.Concat(racer.dailyRacePlayerName.Value.Take(1)),
                    new(size * 0.5f, FontWeight.Black, Tones.White)
                )
        );
    }

    protected override float Bleed => 20;

    protected override void Draw(SKCanvas canvas)
    {
        var box = Shapes.Box(0, 0, Size.X, Size.Y);
        // At a size of 100 the rim is 7 wide and the inner radius 43.
        var rim = Size.X * 0.07f;
        Shades.Badge(canvas, box, Size.X / 2);
        canvas.FillBox(box, Size.X / 2, Color.White);
        canvas.FillBox(
            box.Inset(rim),
            Size.X / 2 - rim,
            Color.Lerp(color, Color.White, 0.18f),
            color
        );
    }
}
