using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Library.Levels;

namespace Tormel.Bench.Levels;

/// <summary>
/// Filling a box with blocks and proving that they can all leave. Modes do this while the player waits, so 1,000
/// blocks have 50 ms, and the time for one block must hardly grow with the pile.
/// </summary>
sealed class LevelMaking : ISection
{
    static readonly Vector3Int[] boxes =
    [
        new(5, 5, 2),
        new(10, 10, 5),
        new(10, 10, 10),
        new(20, 25, 10),
    ];

    public string Name => "Level making";

    public string Floor => "a block with a random direction in every cell, winnable or not";

    public string Rest =>
        "asking in which directions a cell is open, and playing the level to its end once to prove it";

    public void Run(Report report)
    {
        foreach (var box in boxes)
        {
            var cells = CellsOf(box);
            report.Time(
                $"generate and prove {cells.Length:#,0} blocks",
                () => MakeAndProve(cells),
                () => MakeBlindly(cells)
            );
        }
    }

    static void MakeBlindly(Vector3Int[] cells)
    {
        var random = new RandomService(1);
        _ = Array.ConvertAll(cells, cell => LevelText.SmallBlock(cell, random.Int(6)));
    }

    static void MakeAndProve(Vector3Int[] cells)
    {
        var level = new PeelingLevelGenerator(new RandomService(1)).Generate(cells);
        if (!Solver.CanEmpty(level.Blocks))
            throw new InvalidOperationException("A generated level can't be won.");
    }

    static Vector3Int[] CellsOf(Vector3Int box) =>
        [
            .. from x in Enumerable.Range(0, box.X)
            from y in Enumerable.Range(0, box.Y)
            from z in Enumerable.Range(0, box.Z)
            select new Vector3Int(x, y, z),
        ];
}
