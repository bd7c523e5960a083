using Tormel.Engine;

namespace Tormel.Desktop.Window;

/// <summary>Cuts real time into the game's steps. After a stall a few are caught up and the rest is dropped.</summary>
public sealed class FixedSteps
{
    const int MostAtOnce = 5;

    double left;

    /// <summary>How far the picture is between the last two steps, from 0 to 1.</summary>
    public float Share => (float)Math.Clamp(left / Host.StepSeconds, 0, 1);

    /// <summary>Seconds until the next step is due.</summary>
    public double Wait => Math.Max(0, Host.StepSeconds - left);

    public int Advance(double seconds)
    {
        left += seconds;
        var due = (int)(left / Host.StepSeconds);
        left -= due * Host.StepSeconds;
        return Math.Min(due, MostAtOnce);
    }

    /// <summary>Forgets what has passed, as after a pause.</summary>
    public void Restart() => left = 0;
}
