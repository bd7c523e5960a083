using System.Diagnostics;
using System.Globalization;
using Tormel.Engine;
using Tormel.Game.Main;

namespace Tormel.Desktop.Window;

/// <summary>Writes into the log how long the player waited for a picture, for the level and for its blocks.</summary>
public sealed class StartTimes
{
    const int Moments = 3;

    readonly HashSet<string> reached = [];

    // The first who asks waits for the system's time zones.
    static readonly Task<DateTime> start = Task.Run(static () =>
        Process.GetCurrentProcess().StartTime
    );

    /// <summary>Since the system began to start this process.</summary>
    public static TimeSpan Passed => DateTime.Now - start.Result;

    /// <param name="game">Nothing in a preview.</param>
    public void Note(bool hasPicture, TormelGame? game)
    {
        if (reached.Count == Moments)
            return;
        if (hasPicture)
            Reach("First picture");
        if (game is { IsReady: true })
            Reach("Level shown");
        if (game is { TakesTaps: true })
            Reach("Level takes taps");
    }

    void Reach(string what)
    {
        if (reached.Add(what))
            Log.Info(
                string.Create(
                    CultureInfo.InvariantCulture,
                    $"{what} after {Passed.TotalMilliseconds:F0} ms"
                )
            );
    }
}
