/*
 * Times single steps of a game that holds 250 blocks: at rest, while a held pointer drags, and
 * while blocks are sent off one after another. Run waits for the first level, then Build swaps its
 * blocks for a generated pile before anything is measured. All measurements share that one game,
 * so their order counts: LetAllGo comes last because it uses up the pile.
 */
using System.Diagnostics;
using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.App;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Building;
using Tormel.Game.Levels.Flow;
using Tormel.Game.Levels.Making;
using Tormel.Scenes;

namespace Tormel.Bench.Levels;

/// <summary>A step of the whole game with a big pile in it. It has 0.3 ms, and at rest it must leave no garbage.</summary>
sealed class LevelFrame : ISection
{
    const int Count = 250;

    public string Name => "Level frame";

    public void Run(Report report)
    {
        using var game = TormelGame.Start(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = Path.Combine(System.AppContext.BaseDirectory, "content"),
            }
        );
        var player = new Player(game);
        player.WaitForLevel();
        Build();
        player.WaitForLevel();
        player.Wait(2);
        report.Time($"a step with {Count} blocks at rest", () => game.Step());
        report.Allocated("what it allocates", () => game.Step());
        var pointer = game.Host.Pointer;
        pointer.Press(new(-200, 900));
        var step = 0;
        void Turn()
        {
            // The pointer has moved before each step: x runs from -199 to 199, and the 400th call
            // jumps back to -200.
            pointer.Move(new(-200 + ++step % 400, 900));
            game.Step();
        }
        report.Time("a step while the player turns them", Turn);
        report.Allocated("what it allocates", Turn);
        pointer.Release(default);
        player.Wait(1);
        report.Figure("a step while they fly apart, on average", LetAllGo(game), "µs");
    }

    static void Build()
    {
        LevelService.CleanUp();
        Host.Current.Step();
        // Fills a box of 5 by 5 by 10 layer by layer: i = 37 gives (2, 2, 1).
        var cells = Enumerable
            .Range(0, Count)
            .Select(i => new Vector3Int(i % 5, i / 5 % 5, i / 25))
            .ToArray();
        var level = new PeelingLevelGenerator(new RandomService(1)).Generate(cells);
        BlockFactory.CreateLevel(Contexts.sharedInstance, level.Blocks);
        Contexts.sharedInstance.game.isCameraReset = true;
    }

    /// <summary>As fast as a bot clicks; answers with the microseconds of a step.</summary>
    static double LetAllGo(TormelGame game)
    {
        const int stepsBetweenClicks = 7;
        var steps = 0;
        var spent = TimeSpan.Zero;
        // Ends with one block left. Each round depends on the last click having led somewhere, and
        // First throws if no block can leave.
        while (BlockService.BlockGroup.Count > 1)
        {
            BlockService.BlockGroup.First(BlockService.CanLeave).isClickedBlock = true;
            // The clock starts after the search for a block, so only the seven steps are counted.
            var start = Stopwatch.GetTimestamp();
            for (var i = 0; i < stepsBetweenClicks; i++, steps++)
                game.Step();
            spent += Stopwatch.GetElapsedTime(start);
        }
        return spent.TotalMicroseconds / steps;
    }
}
