using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

public static partial class TormelLevelSolver
{
    /// <summary>The blocks that have room for a step; those that never move count as well.</summary>
    public static List<BlockData> GetMovable(BlockData[] blocks)
    {
        var state = blocks.ToArray();
        var movable = new List<BlockData>();
        for (var i = 0; i < state.Length; i++)
        {
            var block = state[i];
            state[i].Position += BlockService.GetWorldMoveDirection(block);
            if (ValidateState(state))
                movable.Add(block);
            state[i] = block;
        }
        return movable;
    }

    /// <summary>The share of blocks that can't take a single step.</summary>
    public static float GetAvailableMovesDifficulty(
        BlockData[] levelBlocks,
        out List<BlockData> movable
    )
    {
        movable = GetMovable(levelBlocks);
        return 1 - (float)movable.Count / levelBlocks.Length;
    }

    /// <summary>The share of states on the way to the first solved one that are not solved.</summary>
    public static float GetSolvedStatesDifficulty(
        BlockData[] levelBlocks,
        out (BlockData[] State, bool Solved)[] statesSolvable
    )
    {
        statesSolvable =
        [
            .. GetPossibleStates(levelBlocks, true).Select(state => (state, IsSolved(state))),
        ];
        return 1 - (float)statesSolvable.Count(state => state.Solved) / statesSolvable.Length;
    }
}
