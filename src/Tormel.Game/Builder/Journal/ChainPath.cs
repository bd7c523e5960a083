using Tormel.Game.Builder.Objects;

namespace Tormel.Game.Builder.Journal;

/// <summary>The things of a family along a way that winds down the page, from the simplest to the grandest.</summary>
sealed class ChainPath : Element
{
    const float Step = 400;
    const float NearLeft = 225;
    const float NearRight = 695;

    public ChainPath(IReadOnlyList<BoardObjectConfig> things, HashSet<string> known)
        : base("chain")
    {
        SizeDelta = new(920, (things.Count + 1) / 2 * Step);
        var way = new MapLine([.. things.Select((_, i) => Beside(i))])
        {
            Walked = things.Count(thing => known.Contains(thing.Id)),
        };
        this.Put(way);
        for (var i = 0; i < things.Count; i++)
        {
            var place = PlaceOf(i);
            this.Put(
                new JournalCell(things[i], known.Contains(things[i].Id), 280).At(
                    Vector2.Zero,
                    place.X,
                    place.Y
                )
            );
        }
    }

    /// <summary>
    /// Near the outer edge, so that the way down doesn't run through the names. It swings to the right, so on the left it
    /// keeps further out.
    /// </summary>
    Vector2 Beside(int index)
    {
        var place = PlaceOf(index);
        var isOnWayDown = index > 0;
        return place
            + new Vector2(
                place.X == NearRight ? 150
                    : isOnWayDown ? -200
                    : -125,
                30
            );
    }

    /// <summary>Every second row runs back.</summary>
    Vector2 PlaceOf(int index)
    {
        var row = index / 2;
        var isRight = index % 2 == 1 ^ row % 2 == 1;
        return new(isRight ? NearRight : NearLeft, SizeDelta.Y - (row + 0.5f) * Step);
    }
}
