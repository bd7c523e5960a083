namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Measures out the paint that flows while the button is held.</summary>
/// <param name="fillTime">Seconds in which any building is full, as long as there is paint.</param>
/// <param name="longestPause">Seconds after which the next drop comes at the latest, however few a building takes.</param>
public sealed class PaintHose(float fillTime, float longestPause)
{
    float cooldown;

    /// <summary>What there was when the button went down, and the building that it was held for.</summary>
    (int Balance, int Building)? hold;

    /// <summary>Which way the drops bend; it changes with each hold.</summary>
    public int Side { get; private set; } = 1;

    public bool IsFlowing => hold != null;

    /// <summary>Lets time pass while the button is held.</summary>
    /// <returns>The paint that leaves now.</returns>
    public int Flow(float seconds, int balance, int building, int price, int left)
    {
        Rest(seconds);
        if (balance <= 0 || left <= 0 || cooldown >= 0)
            return 0;
        if (hold == null)
        {
            cooldown = 0;
            hold = (balance, building);
            Side = -Side;
        }
        var pause = Math.Min(fillTime / price, longestPause);
        var drops = 0;
        for (; cooldown < 0; drops++)
            cooldown += pause;
        return Math.Min(Math.Max(drops, 1), Math.Min(left, balance));
    }

    /// <summary>Lets time pass while nothing may flow.</summary>
    public void Rest(float seconds) => cooldown -= seconds;

    /// <summary>The button was let go.</summary>
    /// <returns>What this hold has used, and the building; null when that was nothing.</returns>
    public (int Paint, int Building)? Stop(int balance)
    {
        var ended = hold;
        hold = null;
        return ended is var (before, building) && balance < before
            ? (before - balance, building)
            : null;
    }
}
