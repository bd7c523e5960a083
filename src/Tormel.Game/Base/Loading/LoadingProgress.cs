namespace Tormel.Game.Base.Loading;

/// <summary>How full the loading bar is: a step for each finished loader, eased towards the next in between.</summary>
public sealed class LoadingProgress : ILoadingProgress
{
    const float Speed = 2;

    // Measured on the running clock: the calendar may be set back while the game loads.
    double? lastChange;

    public int Step { get; private set; }
    public int Total { get; set; } = 1;

    public void NextStep() => SetStep(Step + 1);

    /// <summary>Shows the bar full.</summary>
    public void LastStep() => SetStep(Total);

    public float Value
    {
        get
        {
            var eased = lastChange is { } time
                ? 1 - MathF.Pow(2, -Speed * (float)(Host.Current.Clock.UnscaledTime - time))
                : 1;
            return Math.Min(1, (Step + eased) / Total);
        }
    }

    void SetStep(int step)
    {
        Step = step;
        lastChange = Host.Current.Clock.UnscaledTime;
    }
}
