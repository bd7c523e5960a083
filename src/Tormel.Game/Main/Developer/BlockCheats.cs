using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Main.Developer;

/// <summary>Tools for trying out special blocks, and for a level that seems stuck.</summary>
public sealed class BlockCheats : ICorvaneDebugOption
{
    /// <summary>Puts coins into any one block.</summary>
    public void SpawnCoinBlock()
    {
        var blocks = BlockService
            .BlockGroup.Where(block => !BlockService.IsCoinBlock(block))
            .ToArray();
        if (blocks.Length > 0)
            RandomService.View.Element(blocks).ReplaceBlockType(BlockType.CoinBlock1x1);
    }

    /// <summary>Writes to the log whether the blocks that are left can all be tapped away.</summary>
    public void CheckSolvable() => Log.Info(IsSolvable() ? "Solvable" : "Not Solvable");

    public static BlockData DataFromBlock(GameEntity block) => BlockService.GetRecord(block);

    /// <summary>Takes the blocks out on paper, one after the other.</summary>
    static bool IsSolvable()
    {
        var left = BlockService.BlockGroup.ToList();
        var frozen = Contexts.sharedInstance.game.GetGroup(GameMatcher.IceBlock).ToList();
        var gone = new HashSet<GameEntity>();
        while (left.Count > 0)
        {
            if (frozen.Find(ice => TryThaw(ice, gone)) is { } thawed)
                frozen.Remove(thawed);
            else if (left.Find(block => BlockService.CanMoveOut(block, gone)) is { } free)
                gone.Add(free);
            else
                return false;
            left.RemoveAll(gone.Contains);
        }
        return true;
    }

    /// <summary>Takes out the neighbours that can leave, and the frozen block with them, if they are enough.</summary>
    static bool TryThaw(GameEntity ice, HashSet<GameEntity> gone)
    {
        var frozen = ice.iceBlock.LinkedBlock;
        if (gone.Contains(frozen))
            return false;
        var neighbours = BlockService.GetNeighboursOfBlock(frozen).ToArray();
        var ready = neighbours
            .Where(next => !gone.Contains(next) && BlockService.CanMoveOut(next, gone))
            .ToArray();
        if (ready.Length + neighbours.Count(gone.Contains) < ice.iceBlockMovesLeft.Value)
            return false;
        gone.UnionWith(ready);
        gone.Add(frozen);
        return true;
    }
}
