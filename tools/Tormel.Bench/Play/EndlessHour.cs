/*
 * Plays an hour of the endless mode, 216,000 steps, three times over and compares the cost of a
 * step with the time it may take. Each round starts a new game, enters the mode and lets the
 * player act before each step. The rounds share one array that keeps the shortest time seen for
 * each step number, and the figures are drawn from it at the end.
 */
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Main;
using Tormel.Game.Main.Developer;
using Tormel.Scenes;

namespace Tormel.Bench.Play;

/// <summary>Whether the endless mode can be played without an end: each step must be over before the next one is due.</summary>
sealed class EndlessHour : ISection
{
    const int Level = 40;
    const int StepsPerMinute = 3600;
    const int Rounds = 3;
    const int Minutes = 60;

    public string Name => "An hour of the endless mode";

    public string Floor => "the time that a step has, and the memory after a quarter of an hour";

    public string Rest =>
        "a new layer makes 98 blocks at once, and what is left of the pile is written down with each block";

    public void Run(Report report)
    {
        var steps = new double[Minutes * StepsPerMinute];
        Array.Fill(steps, double.MaxValue);
        var (early, late) = (0.0, 0.0);
        // The same hour some times over: a busy machine is no fault of the game.
        for (var round = 0; round < Rounds; round++)
        {
            var store = new MemoryStore();
            SavedProgress.SetWon(store, Level);
            using var game = TormelGame.Start(
                new() { Store = store, ContentFolder = Folders.Content }
            );
            var player = new EndlessPlayer(game);
            // The order matters: Enter is only tried once the level is there.
            if (!new Player(game).WaitForLevel() || !player.Enter())
                throw new InvalidOperationException("The endless mode doesn't begin.");
            // Set anew in each round, before the first measured step: the shortest time per step
            // number means something only if that step has the same work in each round.
            RandomService.CreateRandomServices(1);
            for (var step = 0; step < steps.Length; step++)
            {
                steps[step] = Math.Min(steps[step], Play(game, player));
                // Step 54,000 is a quarter of an hour in. The collection runs outside Play, so it
                // isn't timed. Later rounds overwrite both memory figures, so the last one is
                // reported.
                if (step == steps.Length / 4)
                    early = Megabytes();
            }
            late = Megabytes();
        }
        const double due = Host.StepSeconds * 1e6;
        report.Figure("a step, on average", steps.Average(), "µs", due);
        Array.Sort(steps);
        // After sorting, the 216th from the end: 216 of the 216,000 steps took this long or
        // longer.
        report.Figure("one in a thousand takes at least", steps[^(steps.Length / 1000)], "µs", due);
        report.Figure("the slowest of all", steps[^1], "µs", due);
        report.Figure("memory after an hour", late, "MB", early);
    }

    static double Play(TormelGame game, EndlessPlayer player)
    {
        // The player's own search for a move stays outside the measured time.
        player.Act();
        return Report.TimeOf(() => game.Step());
    }

    /// <summary>
    /// Collecting first leaves out garbage, so growth means objects that are still held.
    /// </summary>
    static double Megabytes() => GC.GetTotalMemory(forceFullCollection: true) / 1e6;
}
