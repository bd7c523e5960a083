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

    /// <summary>As without an end, up to <paramref name="end"/> itself.</summary>
    public static bool IsInIntervalSequence(this int n, int start, int end, int interval) =>
        n <= end && n.IsInIntervalSequence(start, interval);

    /// <summary>The place of a number in "the start and every so many after it"; -1 when it isn't one of them.</summary>
    public static int GetIndexInIntervalSequence(this int n, int start, int interval) =>
        n.IsInIntervalSequence(start, interval) ? n.GetIndexInSequence(start, interval) : -1;

    /// <summary>How many whole intervals lie between the start and a number.</summary>
    public static int GetIndexInSequence(this int n, int start, int interval) =>
        interval == 0 ? 0 : (n - start) / interval;

    /// <summary>0, 1 … length, length - 1 … 0, 1: there and back for ever.</summary>
    public static int PingPong(this int t, int length)
    {
        if (length == 0)
            return 0;
        var (turn, way) = Math.DivRem(t, length);
        return turn % 2 == 0 ? way : length - way;
    }

    /// <summary>The next number; after the last one before <paramref name="end"/> comes the start.</summary>
    public static int IncrementAndCycle(this int value, int start, int end) =>
        start == end ? value + 1 : (value - start + 1) % (end - start) + start;

    public static int IncrementAndCycle(this int value, int end) => value.IncrementAndCycle(0, end);

    /// <summary>The number before; before the start comes the last one before <paramref name="end"/>.</summary>
    public static int DecrementAndCycle(this int value, int start, int end) =>
        start == end ? value - 1 : (value - start - 1 + end - start) % (end - start) + start;

    public static int DecrementAndCycle(this int value, int end) => value.DecrementAndCycle(0, end);

    /// <summary>Letters as over the columns of a table: 0 is A, 25 is Z, 26 is AA.</summary>
    public static string ToAlphabeticalId(this int value)
    {
        var text = "";
        for (var left = value + 1L; left > 0; left = (left - 1) / 26)
            text = (char)('A' + (left - 1) % 26) + text;
        return text;
    }

    /// <summary>The smallest power of two above a number, 2 at least.</summary>
    public static int NextPowerOfTwo(this int x) => x < 2 ? 2 : 2 << BitOperations.Log2((uint)x);

    /// <summary>The largest power of two below a number.</summary>
    public static int PreviousPowerOfTwo(this int x) =>
        x < 2
            ? throw new ArgumentException("Minimum power of 2 is 1")
            : 1 << BitOperations.Log2((uint)x - 1);
}
