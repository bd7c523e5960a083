/*
 * Adds up the time spent with a loaded board, starting from the saved total, and writes it to the
 * playtime component on each Execute.
 */
using System.Globalization;

namespace Tormel.Game.Builder.Level;

/// <summary>Saved once a second.</summary>
sealed class PlaytimeTickSystem(Contexts contexts) : IInitializeSystem, IExecuteSystem
{
    static readonly Saved<int> saved = new("Playtime", 0);

    double seconds;
    int lastSaved;

    public void Initialize()
    {
        seconds = lastSaved = saved.Value;
        contexts.brisquell.ReplacePlaytime(seconds);
    }

    public void Execute()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        seconds += Host.Current.Clock.Delta;
        contexts.brisquell.playtime.Value = seconds;
        // After a save at 10 the next comes once seconds passes 11: 11.02 is stored as 11, while a
        // long frame ending at 11.6 stores 12.
        if (seconds - 1 <= lastSaved)
            return;
        saved.Value = lastSaved = (int)Math.Round(seconds);
        Tracking.Instance.SetFirebaseUserProperty(
            "playtime",
            lastSaved.ToString(CultureInfo.InvariantCulture)
        );
    }
}
