using System.Diagnostics;
using System.Globalization;
using Tormel.Engine;

namespace Tormel.Desktop.Window;

/// <summary>Writes into the log how long the player waited for a picture, and for a level to play.</summary>
public sealed class StartTimes
{
    bool hadPicture;
    bool wasReady;

    /// <summary>Since the system began to start this process.</summary>
    public static TimeSpan Passed => DateTime.Now - Process.GetCurrentProcess().StartTime;

    public void Note(bool hasPicture, bool isReady)
    {
        if (hasPicture && !hadPicture)
            Write("First picture");
        if (isReady && !wasReady)
            Write("Ready to play");
        hadPicture |= hasPicture;
        wasReady |= isReady;
    }

    static void Write(string what) =>
        Log.Info(
            string.Create(
                CultureInfo.InvariantCulture,
                $"{what} after {Passed.TotalMilliseconds:F0} ms"
            )
        );
}
