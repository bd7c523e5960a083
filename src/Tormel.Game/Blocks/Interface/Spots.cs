namespace Tormel.Game.Blocks.Interface;

/// <summary>
/// Where everything stands on the main screen: above the pile what the player has, on the left the rest of the game, on
/// the right the tools for this level. Modes that bring an interface of their own use the same places.
/// </summary>
public static class Spots
{
    static readonly Vector2 left = new(0, 0.5f);
    static readonly Vector2 upperLeft = new(0, 1);
    static readonly Vector2 wideTool = new(148, 156);
    static readonly Vector2 helpTool = new(124, 148);

    public static Spot Coins { get; } = new(new(-1172, 84), new(-508, 82)) { Pivot = left };

    public static Spot Title { get; } = new(new(0, 84), new(0, 84));

    public static Spot RankBar { get; } =
        new(new(-528, 84), new(0, 194)) { WideSize = new(420, 44), NarrowSize = new(580, 44) };

    /// <summary>What limits the level: moves, time, lives. A <see cref="LimitRow"/> stands there.</summary>
    public static Spot Limit { get; } =
        new(new(300, 84), new(0, 288)) { Pivot = left, NarrowPivot = new(0.5f) };

    public static Spot Restart { get; } = new(new(864, 84), new(348, 84));

    public static Spot Settings { get; } = new(new(976, 84), new(460, 84));

    public static Spot Hint { get; } =
        new(new(816, 1120), new(252, 1490))
        {
            Pivot = upperLeft,
            WideSize = wideTool,
            NarrowSize = helpTool,
        };

    public static Spot Skip { get; } =
        new(new(816, 1300), new(384, 1490))
        {
            Pivot = upperLeft,
            WideSize = wideTool,
            NarrowSize = helpTool,
        };

    /// <summary>What has to be found in the level. In narrow windows it has a line of its own, below the limit.</summary>
    public static Spot Search { get; } = new(new(890, 1548), new(0, 388));

    /// <summary>Over the pile, for what comes and goes again.</summary>
    public static Spot News { get; } = new(new(0, 206), new(0, 396));

    /// <summary>Below the ways into the rest of the game; it grows upwards.</summary>
    public static Spot Race { get; } = new(new(-1172, 1676), new(-508, 1462)) { Pivot = default };

    /// <summary>It stays in the middle, in every window.</summary>
    public static Spot Dock { get; } = new(new(0, 1888), new(0, 1888)) { Pivot = new(0.5f, 0) };

    public static Spot PowerUp(int index) =>
        new(new(816, 188 + 180 * index), new(-508 + 148 * index, 1490))
        {
            Pivot = upperLeft,
            WideSize = wideTool,
            NarrowSize = new(136, 148),
        };

    /// <summary>Wide windows only. Each card keeps the room for all its rows.</summary>
    internal static Spot Card(int index) =>
        new(new(-1172, 188 + 486 * index), default) { Pivot = upperLeft };

    /// <summary>Narrow windows only: two on the left, then two on the right.</summary>
    internal static Spot Corner(int index)
    {
        var isLeft = index < 2;
        return new(default, new(isLeft ? -508 : 508, 156 + 184 * (index % 2)))
        {
            Pivot = isLeft ? upperLeft : Vector2.One,
        };
    }
}
