using System.Numerics;
using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Tests.SpecialBlocks;

/// <summary>
/// Plays the present level on paper, with the rules as their films tell them. It knows nothing of how the game places them,
/// nor of the help that the game gives to a level that seems stuck.
/// </summary>
sealed class PaperLevel
{
    readonly GameEntity[] blocks = BlockService.BlockGroup.GetEntities();
    readonly Pile pile;
    readonly List<int> left;
    readonly HashSet<Vector3Int> gone = [];
    readonly HashSet<int> awake = [];
    readonly Dictionary<GameEntity, GameEntity> ice = PlayedGame
        .World.GetGroup(GameMatcher.IceBlock)
        .Where(static shell => !shell.isDestroyed)
        .ToDictionary(static shell => shell.iceBlock.LinkedBlock);
    readonly Dictionary<GameEntity, GameEntity> slime = PlayedGame
        .World.GetGroup(GameMatcher.SlimeBlock)
        .Where(static shell => !shell.isDestroyed)
        .ToDictionary(static shell => shell.referenceBlock.LinkedBlock);
    bool isKeyGone;

    PaperLevel()
    {
        pile = new([.. blocks.Select(BlockService.GetRecord)]);
        left = [.. Enumerable.Range(0, blocks.Length)];
    }

    /// <summary>Blocks that never leave, whatever the player does.</summary>
    public static int FindStuck()
    {
        var level = new PaperLevel();
        while (level.left.RemoveAll(level.TakeOut) > 0 || level.WakeOne()) { }
        return level.left.Count;
    }

    bool TakeOut(int i)
    {
        var block = blocks[i];
        if (IsHeld(i) || !(block.isRotateBlock ? FindsWay(block) : pile.CanLeave(i)))
            return false;
        pile.Remove(i);
        gone.Add(block.orientation.Position);
        isKeyGone |= block.hasKeyBlock;
        return true;
    }

    bool IsHeld(int i)
    {
        var block = blocks[i];
        return ice.TryGetValue(block, out var shell)
                && shell.iceBlock.Neighbours.Count(gone.Contains) < shell.iceBlockMovesLeft.Value
            || slime.TryGetValue(block, out var drop)
                && gone.Count < drop.slimeBlockRemainingMoves.Value
            || block is { isLockedBlock: true, hasKeyBlock: false } && !isKeyGone
            || block.isColorReactionBlock && !awake.Contains(i);
    }

    /// <summary>A turning block points to four sides, one after the other.</summary>
    bool FindsWay(GameEntity block)
    {
        var turn = block.orientation.Rotation;
        return Enumerable
            .Range(0, 4)
            .Select(quarters => Vector3.Transform(Side(quarters), turn))
            .Any(way =>
                pile.Cells.IsWayFree(
                    block.orientation.Position,
                    Array.IndexOf(BlockService.Directions, TormelUtil.RoundToInt(way))
                )
            );
    }

    static Vector3 Side(int quarters) =>
        (quarters < 2 ? 1 : -1) * (quarters % 2 == 0 ? Vector3.UnitZ : Vector3.UnitY);

    /// <summary>Something that moves runs into a sleeping block.</summary>
    bool WakeOne()
    {
        foreach (var i in left)
            if (
                !IsHeld(i)
                && pile.FindAhead(i) is [var next, ..]
                && blocks[next].isColorReactionBlock
                && awake.Add(next)
            )
                return true;
        return false;
    }
}
