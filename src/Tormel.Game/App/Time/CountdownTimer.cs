namespace Tormel.Game.App.Time;

/// <summary>Runs down to 0, and as many times again as it was told to.</summary>
public sealed class CountdownTimer(float duration, int loopCount = 1)
{
    public float Duration { get; } = duration;
    public int LoopsLeft { get; private set; } = loopCount;
    public float Seconds { get; private set; } = duration;
    public bool IsRunning { get; private set; }

    /// <summary>Raised each time that 0 is reached.</summary>
    public event Action? Completed;

    public void Start() => IsRunning = LoopsLeft > 0;

    public void Stop() => IsRunning = false;

    public void Tick(float seconds)
    {
        if (!IsRunning)
            return;
        Seconds -= seconds;
        if (Seconds > 0)
            return;
        LoopsLeft--;
        IsRunning = LoopsLeft > 0;
        Seconds = IsRunning ? Duration : 0;
        Completed?.Invoke();
    }
}
