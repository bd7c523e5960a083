/*
 * Turns directions, cells and vectors by quarter turns on a flat board and converts between
 * directions, steps, angles and rotations. The sums, angles and turning loops rest on the enum's
 * numbers, Right 0 to Down 3, read as counter-clockwise quarter turns from the right, so
 * reordering the enum would break them. Overloads that take a sequence apply the single ones
 * lazily, item by item.
 */
namespace Tormel.Library.Maths;

/// <summary>Turning ways and cells on a flat board.</summary>
public static class CardinalDirectionExtensions
{
    extension(CardinalDirection direction)
    {
        // Needs Mod to give 0 to 3 for negative sums too: Right turned by -1 must become 3, Down.
        public CardinalDirection RotateCcw(int reps = 1) =>
            (CardinalDirection)((int)direction + reps).Mod(4);

        public CardinalDirection RotateCw(int reps = 1) => direction.RotateCcw(-reps);

        /// <summary>Turned as far as the other one is from the right.</summary>
        public CardinalDirection AddDirection(CardinalDirection other) =>
            direction.RotateCcw((int)other);

        // Undoes AddDirection with the same other: Up less Left is 1 - 2 = -1, which wraps to
        // Down.
        public CardinalDirection SubtractDirection(CardinalDirection other) =>
            direction.RotateCcw(-(int)other);

        // An enum can hold any number through a cast, so undefined ones throw here.
        public Vector2Int ToVector2Int() =>
            direction switch
            {
                CardinalDirection.Right => new(1, 0),
                CardinalDirection.Up => new(0, 1),
                CardinalDirection.Left => new(-1, 0),
                CardinalDirection.Down => new(0, -1),
                _ => throw Unknown(direction),
            };

        /// <summary>Degrees from the right, counter-clockwise.</summary>
        public float GetAngle() =>
            direction is >= CardinalDirection.Right and <= CardinalDirection.Down
                ? (int)direction * 90
                : throw Unknown(direction);

        // 0 and 180 degrees leave no remainder and lie flat; 90 and 270 leave 90. Undefined
        // directions throw in GetAngle.
        public CardinalAlignment GetAlignment() =>
            direction.GetAngle() % 180 == 0
                ? CardinalAlignment.Horizontal
                : CardinalAlignment.Vertical;

        public Quaternion ToRotationZ() => Rotations.FromEuler(0, 0, direction.GetAngle());

        public Quaternion ToRotationY() => Rotations.FromEuler(0, direction.GetAngle(), 0);
    }

    /// <summary>The way of a step; a slanting one counts as sideways, none as down.</summary>
    public static CardinalDirection ToCardinalDirection(this Vector2Int step) =>
        step switch
        {
            { X: < 0 } => CardinalDirection.Left,
            { X: > 0 } => CardinalDirection.Right,
            { Y: > 0 } => CardinalDirection.Up,
            _ => CardinalDirection.Down,
        };

    /// <summary>The nearest way; halfway between two it is the upright one.</summary>
    public static CardinalDirection RoundToDirection(this Vector2 way)
    {
        if (MathF.Abs(way.X) > MathF.Abs(way.Y))
            return way.X > 0 ? CardinalDirection.Right : CardinalDirection.Left;
        // The zero vector ends here too and gives Down.
        return way.Y > 0 ? CardinalDirection.Up : CardinalDirection.Down;
    }

    /// <summary>What was drawn facing right now faces the direction.</summary>
    public static Vector2Int RotateByDirection(this Vector2Int cell, CardinalDirection direction)
    {
        // Each pass is an exact quarter turn in whole numbers: (2, 1) becomes (-1, 2) for Up and
        // (-2, -1) for Left.
        for (var turns = (int)direction; turns > 0; turns--)
            cell = new(-cell.Y, cell.X);
        return cell;
    }

    /// <summary>Those that lie furthest that way come first.</summary>
    public static IOrderedEnumerable<Vector2Int> OrderByDirection(
        this IEnumerable<Vector2Int> cells,
        CardinalDirection direction
    )
    {
        // Taken outside the lambda, so an undefined direction throws at the call and not when the
        // result is read.
        var way = direction.ToVector2Int();
        // The key is the dot product: for Left, (1, 0) has -1 and precedes (3, 5) with -3. Ties
        // keep their order, as the sort is stable.
        return cells.OrderByDescending(cell => cell.X * way.X + cell.Y * way.Y);
    }

    /// <summary>
    /// Only builds the exception; callers throw it, which lets it stand in an expression arm.
    /// </summary>
    static ArgumentOutOfRangeException Unknown(CardinalDirection direction) =>
        new(nameof(direction), direction, null);

    public static IEnumerable<CardinalDirection> AddDirection(
        this IEnumerable<CardinalDirection> directions,
        CardinalDirection other
    ) => directions.Select(direction => direction.AddDirection(other));

    public static IEnumerable<CardinalDirection> SubtractDirection(
        this IEnumerable<CardinalDirection> directions,
        CardinalDirection other
    ) => directions.Select(direction => direction.SubtractDirection(other));

    public static Vector2 RotateByDirection(this Vector2 v, CardinalDirection direction)
    {
        for (var turn = 0; turn < (int)direction; turn++)
            v = v.RotateCCW();
        return v;
    }

    public static IEnumerable<Vector2Int> RotateByDirection(
        this IEnumerable<Vector2Int> cells,
        CardinalDirection direction
    ) => cells.Select(cell => cell.RotateByDirection(direction));

    /// <summary>
    /// Weighs both axes, unlike ToCardinalDirection: (1, 5) is Up here but Right there.
    /// </summary>
    public static CardinalDirection RoundToDirection(this Vector2Int v) =>
        ((Vector2)v).RoundToDirection();
}
