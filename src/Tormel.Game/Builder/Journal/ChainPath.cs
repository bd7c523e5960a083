using SkiaSharp;
using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Journal;

/// <summary>The things of a family along a way that winds down the page, from the simplest to the grandest.</summary>
sealed class ChainPath : Element
{
    const float Step = 400;
    const float LeftTile = 240;
    const float RightTile = 680;
    const float Tile = 280;

    /// <summary>Towers are higher than their tile.</summary>
    const float Head = 36;

    /// <summary>The tile is so far above the middle of a thing with its name.</summary>
    const float TileRise = 24;

    /// <summary>From the middle of a tile to the first dot beside it.</summary>
    const float Beside = Tile / 2 + 34;
    const float Dot = 22;
    const float DotStep = 44;

    readonly int count;
    readonly int known;

    public ChainPath(IReadOnlyList<BoardObjectConfig> things, HashSet<string> known)
        : base("chain")
    {
        count = things.Count;
        this.known = things.Count(thing => known.Contains(thing.Id));
        SizeDelta = new(920, (things.Count + 1) / 2 * Step + Head);
        for (var i = 0; i < things.Count; i++)
        {
            var place = PlaceOf(i);
            this.Put(
                new JournalCell(things[i], known.Contains(things[i].Id), Tile).At(
                    Vector2.Zero,
                    place.X,
                    place.Y
                )
            );
        }
    }

    /// <summary>Every second row runs back.</summary>
    Vector2 PlaceOf(int index)
    {
        var row = index / 2;
        var isRight = index % 2 == 1 ^ row % 2 == 1;
        return new(isRight ? RightTile : LeftTile, SizeDelta.Y - Head - (row + 0.5f) * Step);
    }

    protected override void Draw(SKCanvas canvas)
    {
        for (var i = 0; i + 1 < count; i++)
        {
            var paint = Paints.Fill(i + 1 < known ? Configs.Theme.Sun.Face : Configs.Theme.Lip);
            var (from, bend, to) = WayFrom(i);
            var steps = MathF.Round(Vector2.Distance(from, to) / DotStep);
            for (var step = 0; step <= steps; step++)
            {
                var spot = BezierMath.GetPoint(from, bend, to, step / steps);
                canvas.DrawCircle(spot.X, Size.Y - spot.Y, Dot / 2, paint);
            }
        }
    }

    /// <summary>Straight across between two tiles, or down outside of them, so that it never runs through a name.</summary>
    (Vector2 From, Vector2 Bend, Vector2 To) WayFrom(int index)
    {
        var (from, to) = (PlaceOf(index), PlaceOf(index + 1));
        var isDown = from.Y != to.Y;
        var outwards = from.X == LeftTile ? -1 : 1;
        from += new Vector2((isDown ? outwards : -outwards) * Beside, TileRise);
        to += new Vector2(outwards * Beside, TileRise);
        return (from, (from + to) / 2 + new Vector2(isDown ? outwards * 80 : 0, 0), to);
    }
}
