namespace Tormel.Game.Blocks.Layers;

/// <summary>Piles that lie in each other, each a little smaller than the one around it.</summary>
public static class PileLayers
{
    /// <summary>How much smaller each layer is than the one around it: it fits inside the outer blocks.</summary>
    public static float ScaleFactor(GameContext game) =>
        (game.endlessLevelSize.Value.X - 2f) / game.endlessLevelSize.Value.X;

    public static float Scale(GameContext game, int layer) => MathF.Pow(ScaleFactor(game), layer);

    /// <summary>Where a cell of a layer is in the scene.</summary>
    public static Vector3 ToWorld(GameContext game, Vector3 position, int layer)
    {
        var center = game.levelBounds.Value.Center;
        return center + (position - center) * Scale(game, layer);
    }

    /// <summary>The cells of the outermost layer of a box.</summary>
    public static List<Vector3Int> Cells(Vector3Int size)
    {
        var cells = new List<Vector3Int>();
        for (var x = 0; x < size.X; x++)
        for (var y = 0; y < size.Y; y++)
        for (var z = 0; z < size.Z; z++)
            if (IsEdge(x, size.X) || IsEdge(y, size.Y) || IsEdge(z, size.Z))
                cells.Add(new(x, y, z));
        return cells;

        static bool IsEdge(int place, int length) => place == 0 || place == length - 1;
    }
}
