namespace Tormel.Engine.Maths;

public static class IntExtensions
{
    /// <summary>The remainder from 0 to <paramref name="m"/> - 1, also below zero: -1 mod 4 is 3. 0 if m is 0.</summary>
    public static int Mod(this int x, int m)
    {
        if (m is 0 or -1)
            return 0;
        var remainder = x % m;
        return remainder < 0 ? remainder + m : remainder;
    }

    /// <summary>
    /// Whether a number is the start or comes every so many after it, as "from level 5 on every 10th". An interval
    /// of 0 means the start alone.
    /// </summary>
    public static bool IsInIntervalSequence(this int n, int start, int interval)
    {
        if (n < start)
            return false;
        return interval == 0 ? n == start : ((long)n - start) % interval == 0;
    }
}
