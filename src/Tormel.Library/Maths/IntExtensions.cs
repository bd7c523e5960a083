namespace Tormel.Library.Maths;

public static class IntExtensions
{
    public static bool IsEven(this int value) => int.IsEvenInteger(value);

    public static bool IsOdd(this int value) => int.IsOddInteger(value);

    public static bool IsBetween(this int value, int minIncluding, int maxIncluding) =>
        minIncluding <= value && value <= maxIncluding;

    public static bool ToBool(this int value) => value != 0;

    public static TimeSpan ToSeconds(this int value) => TimeSpan.FromSeconds(value);

    public static TimeSpan ToHours(this int value) => TimeSpan.FromHours(value);

    public static Vector3Int ToVector3Int(this int value) => new(value, value, value);

    public static Vector3 ToVector3(this int value) => new(value);

    public static Vector2Int ToVector2Int(this int value) => new(value, value);

    public static Vector2 ToVector2(this int value) => new(value);

    public static Vector2 ToVector2X(this int value, int y = 0) => new(value, y);

    public static Vector2 ToVector2Y(this int value, int x = 0) => new(x, value);

    public static Vector2Int ToVector2IntX(this int value, int y = 0) => new(value, y);

    public static Vector2Int ToVector2IntY(this int value, int x = 0) => new(x, value);

    /// <summary>The smallest number has no opposite and stays as it is.</summary>
    public static int Abs(this int value) => unchecked(value < 0 ? -value : value);

    /// <summary>0 counts as one too.</summary>
    public static bool IsPowerOfTwo(this int x) => (x & unchecked(x - 1)) == 0;

    public static bool HasPreviousPowerOfTwo(this int x) => x > 1;
}
