namespace Tormel.Game.Base.Boosts;

/// <summary>
/// Something that works for a while. It is granted, and extended while it runs; it counts down while the player plays, and by
/// the clock while the game is closed. What comes with a grant belongs to the grant: a restart gives it no second time.
/// </summary>
/// <param name="savedKey">Where the running boost is remembered.</param>
/// <param name="now">The clock in seconds.</param>
public sealed class TimedBoost(string savedKey, Func<long> now)
{
    /// <summary>Seconds granted since it began.</summary>
    public long Total { get; private set; }

    /// <summary>Seconds left.</summary>
    public float Remaining { get; private set; }

    public bool IsRunning => Total > 0;

    /// <summary>It has run out while the player played.</summary>
    public event Action? Ended;

    /// <summary>Takes up the boost that ran when the game was closed, if there is anything left of it.</summary>
    public void Restore()
    {
        if (!SafeJson.Read(savedKey, out SavedBoost? last))
            return;
        // A clock that was set back brings nothing back.
        var left = last.Remaining - Math.Max(0, now() - last.SaveTime);
        if (left > 0)
            (Total, Remaining) = (last.Total, left);
    }

    public void Grant(int seconds)
    {
        Total += seconds;
        Remaining += seconds;
        Save();
    }

    public void CountDown(float seconds)
    {
        if (!IsRunning)
            return;
        var before = Remaining;
        Remaining -= seconds;
        if (Remaining > 0)
        {
            if ((int)Remaining < (int)before)
                Save();
            return;
        }
        (Total, Remaining) = (0, 0);
        Host.Current.Store.Delete(savedKey);
        Ended?.Invoke();
    }

    void Save() => SafeJson.Write(savedKey, new SavedBoost(Total, Remaining, now()));

    sealed record SavedBoost(long Total, float Remaining, long SaveTime);
}
