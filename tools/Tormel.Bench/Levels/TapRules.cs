using Tormel.Engine;
using Tormel.Engine.Maths;
using Tormel.Engine.Storage;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Levels.Building;
using Tormel.Game.Levels.Making;

namespace Tormel.Bench.Levels;

/// <summary>What taps and the bot ask about a big level.</summary>
sealed class TapRules : ISection
{
    const int Count = 250;

    int answers;

    public string Name => "Tap rules";

    public void Run(Report report)
    {
        using var host = new Host(new() { Store = new MemoryStore(), ContentFolder = "." });
        var cells = Enumerable
            .Range(0, Count)
            .Select(i => new Vector3Int(i % 5, i / 5 % 5, i / 25))
            .ToArray();
        var level = new PeelingLevelGenerator(new RandomService(1)).Generate(cells).Blocks;
        var blocks = Array.ConvertAll(level, data =>
            BlockFactory.CreateBlock(Contexts.sharedInstance, data, "")
        );

        void AskHowFar()
        {
            foreach (var block in blocks)
                answers += BlockService.GetMaximumMoveDistance(
                    block,
                    BlockService.GetWorldMoveDirection(block)
                );
        }
        void AskWhetherFree()
        {
            foreach (var block in blocks)
                answers += BlockService.CanMoveOut(block) ? 1 : 0;
        }

        report.Time($"how far each of {Count} blocks can slide", AskHowFar);
        report.Allocated("what that allocates", AskHowFar);
        report.Time($"which of {Count} blocks have a free line ahead", AskWhetherFree);
        report.Allocated("what that allocates", AskWhetherFree);
    }
}
