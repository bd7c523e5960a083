/*
 * Measures the time and the garbage of a step in each mode, once the mode has settled. Run
 * measures the main track first, since its time is the floor for the modes that follow. Measure
 * gives each of them a new game with the same progress, starts the mode, keeps closing popups for
 * a while and only then counts.
 */
using Tormel.Engine.Storage;
using Tormel.Game.Features.Modes;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>A step of every way to play, while the player looks for the next move.</summary>
sealed class ModeFrames : ISection
{
    /// <summary>By then everything is open.</summary>
    const int Level = 200;

    const double SecondsToSettle = 20;

    public string Name => "Steady frames of every mode";

    public string Floor => "the main track";

    public string Rest =>
        "what moves by itself: clocks, opponents, figures on the builder's board; now and then something is saved, a clock "
        + "shows the next second or a new movement begins";

    public void Run(Report report)
    {
        var floor = Measure(report, "main track", null, 0);
        foreach (var (name, start) in ModeStarts.All)
            Measure(report, name, start, floor);
    }

    static double Measure(Report report, string name, Action? start, double floor)
    {
        var store = new MemoryStore();
        SavedProgress.SetWon(store, Level);
        using var game = TormelGame.Start(new() { Store = store, ContentFolder = Folders.Content });
        var player = new Player(game);
        if (!player.WaitForLevel())
            throw new InvalidOperationException("The game doesn't begin.");
        start?.Invoke();
        // The condition is never met on purpose: the wait lasts its full 20 seconds, and the check
        // serves to close popups along the way.
        player.WaitFor(
            static () =>
            {
                AutoClosePopups.Step();
                return false;
            },
            SecondsToSettle
        );
        // Takes the best of many steps, so those with occasional work drop out.
        var time = GameFrames.TimeOfIdleFrame(() => game.Step());
        report.Figure(name, time, "µs", floor);
        var garbage = GameFrames.GarbageOfSteps(() => game.Step(), 1200);
        // The garbage is sorted, so index 600 of 1,200 is the middle. If 20 steps allocate 6,000
        // bytes and the others nothing, this shows 0 and the average below shows 100.
        report.Figure("  what a steady frame allocates", garbage[600], "bytes", 0);
        report.Figure(
            "  the same on average, with all that happens now and then",
            garbage.Average(),
            "bytes",
            0
        );
        return time;
    }
}
