using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>Explores all that a player can reach by sliding blocks, for levels with blocks that never move.</summary>
public static partial class TormelLevelSolver
{
    public static bool IsSolvable(BlockData[] blocks, bool useFwdSolverIfPossible) =>
        useFwdSolverIfPossible
        && blocks.All(block => BlockService.GetLocalMoveDirection(block) == Vector3Int.Forward)
            ? IsSolvableFwdOnly(blocks)
            : GetPossibleStates(blocks, breakOnSolve: true).Exists(IsSolved);

    /// <summary>Every state that can be reached, each once, in the order in which it was found.</summary>
    public static List<BlockData[]> GetPossibleStates(BlockData[] blocks, bool breakOnSolve)
    {
        var explored = new List<BlockData[]>();
        // The last one put in is explored first, so states come deep before wide, as a player would try them.
        var open = new Stack<BlockData[]>([blocks]);
        while (open.TryPop(out var state))
        {
            if (explored.Exists(known => CompareStates(known, state)))
                continue;
            explored.Add(state);
            if (!IsSolved(state))
                foreach (var next in GetNextStates(state).Reverse())
                    open.Push(next);
            else if (breakOnSolve)
                break;
        }
        return explored;
    }

    /// <summary>Everything that moves can leave at once.</summary>
    public static bool IsSolved(BlockData[] blocks) =>
        IsFinalState([.. RemoveSolvedBlocks(blocks)]);

    public static bool IsFinalState(BlockData[] blocks) =>
        blocks.All(block => BlockService.GetLocalMoveDirection(block) == Vector3Int.Zero);

    /// <summary>The blocks that can't leave right away.</summary>
    public static IEnumerable<BlockData> RemoveSolvedBlocks(BlockData[] blocks)
    {
        var box = blocks.SelectMany(block => BlockService.GetWorldVolume(block)).GetBounds();
        return blocks.Where(block => !CanLeave(block, blocks, box));
    }

    /// <summary>The same blocks in any order; the models don't matter.</summary>
    public static bool CompareStates(BlockData[] a, BlockData[] b)
    {
        if (a.Length != b.Length)
            return false;
        var left = b.ToList();
        return a.All(left.Remove);
    }

    /// <summary>No two blocks share a cell.</summary>
    public static bool ValidateState(BlockData[] state)
    {
        var taken = new HashSet<Vector3Int>();
        return state.SelectMany(block => BlockService.GetWorldVolume(block)).All(taken.Add);
    }

    static bool CanLeave(BlockData block, BlockData[] blocks, BoundsInt box)
    {
        var direction = BlockService.GetWorldMoveDirection(block);
        if (direction == Vector3Int.Zero)
            return false;
        var others = CellsOfOthers(block, blocks);
        var volume = BlockService.GetWorldVolume(block).ToArray();
        do
        {
            for (var i = 0; i < volume.Length; i++)
                volume[i] += direction;
            if (volume.Any(others.Contains))
                return false;
        } while (volume.Any(cell => Holds(box, cell)));
        return true;
    }

    /// <summary>First without all that can leave, then with each block slid as far as it goes.</summary>
    static IEnumerable<BlockData[]> GetNextStates(BlockData[] state)
    {
        yield return [.. RemoveSolvedBlocks(state)];
        var box = state
            .Select(block => BlockService.GetWorldVolume(block))
            .SelectMany(cells => cells)
            .GetBounds();
        for (var i = 0; i < state.Length; i++)
        {
            var direction = BlockService.GetWorldMoveDirection(state[i]);
            if (state[i].ReturnsToOrigin || direction == Vector3Int.Zero)
                continue;
            // What comes after a block that leaves, or one stuck in another, is found from the first state above.
            if (Slide(state, i, direction, box) is not { } slid)
                yield break;
            yield return [.. state[..i], slid, .. state[(i + 1)..]];
        }
    }

    /// <summary>The block where it stops; null when it leaves or already stands in another.</summary>
    static BlockData? Slide(BlockData[] state, int index, Vector3Int direction, BoundsInt box)
    {
        var others = state
            .Where((_, i) => i != index)
            .SelectMany(block => BlockService.GetWorldVolume(block))
            .ToHashSet();
        var block = state[index];
        if (BlockService.GetWorldVolume(block).Any(others.Contains))
            return null;
        while (true)
        {
            var next = block with { Position = block.Position + direction };
            if (BlockService.GetWorldVolume(next).Any(others.Contains))
                return block;
            block = next;
            if (!BlockService.GetWorldVolume(block).Any(cell => Holds(box, cell)))
                return null;
        }
    }

    static HashSet<Vector3Int> CellsOfOthers(BlockData block, BlockData[] blocks) =>
        blocks
            .Where(other => other != block)
            .SelectMany(other => BlockService.GetWorldVolume(other))
            .ToHashSet();

    static bool Holds(BoundsInt box, Vector3Int cell) =>
        cell.X >= box.Min.X
        && cell.X <= box.Max.X
        && cell.Y >= box.Min.Y
        && cell.Y <= box.Max.Y
        && cell.Z >= box.Min.Z
        && cell.Z <= box.Max.Z;
}
