namespace Tormel.Library.Maths;

/// <summary>The four ways on a flat board. From the right on, each is one more quarter turn.</summary>
public enum CardinalDirection
{
    Right,
    Up,
    Left,
    Down,
}

public enum CardinalAlignment
{
    Horizontal,
    Vertical,
}

public static class CardinalDirections
{
    public static CardinalDirection[] AllCcw => Enum.GetValues<CardinalDirection>();

    public static CardinalDirection[] AllCw =>
        [
            CardinalDirection.Right,
            CardinalDirection.Down,
            CardinalDirection.Left,
            CardinalDirection.Up,
        ];
}
