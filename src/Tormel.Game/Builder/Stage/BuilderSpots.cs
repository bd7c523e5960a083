using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Builder.Stage;

/// <summary>Where the interface stands over the board: beside the island where the window has room for it.</summary>
static class BuilderSpots
{
    static readonly Vector2 left = new(0, 0.5f);
    static readonly Vector2 upperLeft = new(0, 1);

    public static Spot Owned { get; } = new(new(-1172, 84), new(-508, 80)) { Pivot = left };

    public static Spot Level { get; } =
        new(new(-1142, 190), new(-478, 178))
        {
            Pivot = left,
            WideSize = new(340, 52),
            NarrowSize = new(400, 52),
        };

    /// <summary>In the place of the level, which doesn't count on the boards of events.</summary>
    public static Spot Stamina { get; } = new(new(-1172, 194), new(-508, 182)) { Pivot = left };

    /// <summary>Beside the stamina, and as long as the clouds beside the island leave room.</summary>
    public static Spot EventPoints { get; } =
        new(new(-780, 194), new(-116, 182))
        {
            Pivot = left,
            WideSize = new(170, 52),
            NarrowSize = new(230, 52),
        };

    public static Spot Tickets { get; } = new(new(-778, 190), new(-50, 178)) { Pivot = left };

    public static Spot Settings { get; } = new(new(976, 84), new(460, 84));

    public static Spot Home { get; } = new(new(864, 84), new(460, 200));

    public static Spot Left { get; } = new(new(-1172, 270), new(-508, 250)) { Pivot = upperLeft };

    public static Spot Right { get; } = new(new(1032, 200), new(508, 290)) { Pivot = Vector2.One };
}
