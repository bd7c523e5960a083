namespace Tormel.Game.App;

/// <summary>The one place that knows whether the game stands still, and whether it did so itself.</summary>
public sealed class AppPausedService
{
    bool isPaused;
    bool isShowingAd;

    public event Action<bool>? PauseChanged;
    public event Action<bool>? ShowingAdChanged;

    /// <summary>The window is minimised, the system sleeps, or the game is about to quit.</summary>
    public bool IsPaused
    {
        get => isPaused;
        set
        {
            if (isPaused == value)
                return;
            isPaused = value;
            PauseChanged?.Invoke(value);
        }
    }

    /// <summary>A break card covers the game.</summary>
    public bool IsShowingAd
    {
        get => isShowingAd;
        set
        {
            if (isShowingAd == value)
                return;
            isShowingAd = value;
            ShowingAdChanged?.Invoke(value);
        }
    }

    public bool IsCheckingNotificationPermissions { get; set; }

    /// <summary>An offer is being paid.</summary>
    public bool IsPurchasing { get; set; }
}
