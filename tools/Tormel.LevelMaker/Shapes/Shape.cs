using Tormel.Engine.Maths;
using Tormel.Game.Levels.Making;

namespace Tormel.LevelMaker.Shapes;

/// <summary>Something a player recognises: its cells, each with the ways out that give it its colour.</summary>
public sealed record Shape(string Name, IReadOnlyDictionary<Vector3Int, int> Cells)
{
    public Shape WithoutColors() =>
        this with
        {
            Cells = Cells.Keys.ToDictionary(cell => cell, _ => PeelingLevelGenerator.AllWays),
        };
}
