using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker.Shapes;

/// <summary>Something a player recognises: its cells, each with the ways out that give it its colour.</summary>
public sealed record Shape(string Name, IReadOnlyDictionary<Vector3Int, int> Cells)
{
    public Shape WithoutColors() =>
        this with
        {
            Cells = Cells.Keys.ToDictionary(cell => cell, _ => PeelingLevelGenerator.AllWays),
        };

    /// <summary>Blocks that aren't seen at the start don't have to keep to the picture.</summary>
    public Shape WithHiddenCellsFree()
    {
        var taken = new CellLines(Cells.Keys.GetBounds());
        foreach (var cell in Cells.Keys)
            taken.Add(cell);
        return this with
        {
            Cells = Cells.ToDictionary(
                cell => cell.Key,
                cell =>
                    PileView.Start.CanTap(taken, cell.Key)
                        ? cell.Value
                        : PeelingLevelGenerator.AllWays
            ),
        };
    }

    public bool IsBehindOthers(Vector3Int cell) => Cells.ContainsKey(cell + Vector3Int.Back);

    /// <summary>What will do when a cell can't have its colour; behind others it hardly shows.</summary>
    public int SpareWaysOf(Vector3Int cell) =>
        IsBehindOthers(cell) ? PeelingLevelGenerator.AllWays : Hues.WithNext(Cells[cell]);
}
