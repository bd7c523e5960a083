namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// The places around the pile, so that nobody has to measure where something may stand. What is put into one stands beside
/// or below what is there.
/// </summary>
public sealed class PilePlaces : Element
{
    /// <summary>Upper left corner: what the player owns or wins.</summary>
    public Row TopLeft { get; } = new() { Spacing = 20 };

    /// <summary>In the middle at the top: what is being played.</summary>
    public Column Title { get; } = new() { Spacing = 8 };

    /// <summary>Upper right corner: the way out.</summary>
    public Row TopRight { get; } = new() { Spacing = 20 };

    /// <summary>Below the title, over the pile: bars, time and counters.</summary>
    public Column UnderTitle { get; } = new() { Spacing = 20 };

    /// <summary>Beside the pile.</summary>
    public Column LeftSide { get; } = new() { Spacing = 28 };
    public Column RightSide { get; } = new() { Spacing = 28 };

    /// <summary>Below the pile: tools, buttons, texts.</summary>
    public Row Foot { get; } = new() { Spacing = 24 };

    public PilePlaces()
        : base("places")
    {
        Fill();
        this.Put(
            TopLeft.On(Point(-508, 82, new(0, 0.5f))),
            Title.On(Spots.Title),
            TopRight.On(Point(508, 84, new(1, 0.5f))),
            UnderTitle.On(Point(0, 160, new(0.5f, 1))),
            LeftSide.On(Point(-508, 284, new(0, 1))),
            RightSide.On(Point(508, 284, Vector2.One)),
            Foot.On(Point(0, 1566, new(0.5f)))
        );
    }

    /// <summary>The same in wide and in narrow windows.</summary>
    static Spot Point(float x, float y, Vector2 pivot) =>
        new(new(x, y), new(x, y)) { Pivot = pivot };
}
