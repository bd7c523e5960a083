/*
 * Draws the same kind of pile in each block skin and prints the five dearest for each of two
 * looks, beside the first skin in the list. Run goes through all skins several times and keeps the
 * least cost of each. CostOf builds a pile for one skin, times it and removes it again, so that
 * only one pile is in the scene at a time.
 */
using System.Diagnostics;
using Tormel.Desktop.Rendering;
using Tormel.Desktop.Window;
using Tormel.Engine;
using Tormel.Engine.Storage;
using Tormel.Game;
using Tormel.Game.Blocks.Skins;
using Tormel.Scenes;

namespace Tormel.Bench.Window;

/// <summary>What a pile costs in the skins that are dearest to draw.</summary>
sealed class SkinDrawing : ISection
{
    const int Blocks = 250;
    const int Rounds = 4;
    const int Shown = 5;

    public string Name => "Drawing a pile of 250 blocks in each skin";

    public string Floor => "the plain blocks of a new player";

    public string Rest =>
        "frames, faces and other trim, and what materials like glass and felt add";

    public void Run(Report report)
    {
        using var host = new Host(
            new() { Store = new MemoryStore(), ContentFolder = Folders.Content }
        );
        using var display = new Display(host.Content, 1280, 800);
        foreach (
            var (look, quality) in new[]
            {
                ("best look", Quality.Full),
                ("plainest look", Quality.Levels[^1]),
            }
        )
        {
            display.Renderer.Quality = quality;
            var skins = Configs.TormelSkins.BlockSkins;
            // Starts at the largest double, so that the first measurement replaces it. The ids
            // have to be unique, or ToDictionary throws.
            var costs = skins.ToDictionary(static skin => skin.Id, _ => double.MaxValue);
            // In turns, so that a busy machine slows all of them alike.
            for (var round = 0; round < Rounds; round++)
                foreach (var skin in skins)
                    costs[skin.Id] = Math.Min(costs[skin.Id], CostOf(host, display, skin));
            foreach (var (id, cost) in costs.OrderByDescending(static c => c.Value).Take(Shown))
                report.Figure($"{look}, {id}", cost, "ms", costs[skins[0].Id]);
        }
    }

    static double CostOf(Host host, Display display, BlockSkinData skin)
    {
        // A skin without a body of its own ends the section with a NullReferenceException.
        var body = skin.BlockModels!.Body!;
        var pile = new SamplePile(host.Scene, Blocks, body.Mesh, body.Finish);
        // Not timed: a new pile's first picture may have to prepare what the later ones reuse.
        display.Show(host);
        var best = double.MaxValue;
        for (var frame = 0; frame < 2; frame++)
        {
            // Turned before the clock starts, so that each timed picture shows a changed pile.
            pile.Turn(1);
            var start = Stopwatch.GetTimestamp();
            display.Show(host);
            GraphicsState.Finish();
            best = Math.Min(best, Stopwatch.GetElapsedTime(start).TotalMilliseconds);
        }
        pile.Remove();
        return best;
    }
}
