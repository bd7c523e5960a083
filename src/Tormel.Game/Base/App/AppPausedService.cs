namespace Tormel.Game.Base.App;

/// <summary>The one place that knows whether the game stands still, and whether it did so itself.</summary>
public sealed class AppPausedService
{
    readonly Observable<bool> paused = new(false);
    readonly Observable<bool> showingAd = new(false);

    public event Action<bool>? PauseChanged
    {
        add => paused.Changed += value;
        remove => paused.Changed -= value;
    }

    public event Action<bool>? ShowingAdChanged
    {
        add => showingAd.Changed += value;
        remove => showingAd.Changed -= value;
    }

    /// <summary>The window is minimised, the system sleeps, or the game is about to quit.</summary>
    public bool IsPaused
    {
        get => paused.Value;
        set => paused.Value = value;
    }

    /// <summary>A break card covers the game.</summary>
    public bool IsShowingAd
    {
        get => showingAd.Value;
        set => showingAd.Value = value;
    }

    public bool IsCheckingNotificationPermissions { get; set; }

    /// <summary>An offer is being paid.</summary>
    public bool IsPurchasing { get; set; }
}
