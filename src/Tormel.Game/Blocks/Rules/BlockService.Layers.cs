using Tormel.Game.Blocks.Layers;

namespace Tormel.Game.Blocks.Rules;

/// <summary>The endless mode packs smaller piles into each other; a bigger layer feels the smaller ones inside it.</summary>
public static partial class BlockService
{
    // A hair less than a cell, so that a small block doesn't also take the cells it only touches.
    const float ShrunkCell = 0.99f;

    /// <summary>The taken cells as a block of one layer meets them: its own layer and all lower ones.</summary>
    public static HashSet<Vector3Int> GetLayeredOccupied(Contexts contexts, int targetLayer)
    {
        var cells = new HashSet<Vector3Int>();
        var game = contexts.game;
        foreach (var block in game.GetGroup(BlockMatcher))
        {
            if (!block.hasEndlessLayer || block.endlessLayer.Value > targetLayer)
                continue;
            if (block.endlessLayer.Value == targetLayer)
                AddWorldVolume(block, cells);
            else
                AddProjected(game, block, block.endlessLayer.Value - targetLayer, cells);
        }
        return cells;
    }

    static void AddProjected(
        GameContext game,
        GameEntity block,
        int layersApart,
        HashSet<Vector3Int> cells
    )
    {
        var size = PileLayers.Scale(game, layersApart) * ShrunkCell;
        foreach (var cell in GetWorldVolume(block))
        {
            var middle = PileLayers.ToWorld(game, cell, layersApart);
            cells.Add(TormelUtil.RoundToInt(middle));
            foreach (var corner in TormelUtil.GetCorners(new(middle, new(size))))
                cells.Add(TormelUtil.RoundToInt(corner));
        }
    }
}
