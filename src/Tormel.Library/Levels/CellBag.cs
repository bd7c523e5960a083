using Tormel.Game.Blocks.Levels.Solving;

namespace Tormel.Library.Levels;

/// <summary>Cells to draw from at random. Adding, removing and drawing take the same time at any size.</summary>
sealed class CellBag(CellLines box)
{
    readonly List<Vector3Int> cells = [];

    // By cell, its place in the list + 1.
    readonly int[] places = new int[box.CellCount];

    public int Count => cells.Count;

    public void Add(Vector3Int cell)
    {
        ref var place = ref places[box.IndexOf(cell)];
        if (place > 0)
            return;
        cells.Add(cell);
        place = cells.Count;
    }

    public void Remove(Vector3Int cell)
    {
        ref var place = ref places[box.IndexOf(cell)];
        if (place == 0)
            return;
        var last = cells[^1];
        cells[place - 1] = last;
        places[box.IndexOf(last)] = place;
        place = 0;
        cells.RemoveAt(cells.Count - 1);
    }

    public Vector3Int Pick(IRandomService random) => cells[random.Int(cells.Count)];
}
