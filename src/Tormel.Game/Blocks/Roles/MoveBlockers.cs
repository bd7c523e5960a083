using System.Runtime.CompilerServices;
using Tormel.Game.Base.Blockers;

namespace Tormel.Game.Blocks.Roles;

/// <summary>Why a block doesn't move when it is tapped: ice, slime, a lock and others may hold it at the same time.</summary>
public static class MoveBlockers
{
    static readonly ConditionalWeakTable<GameEntity, Reasons> reasonsOfBlocks = [];

    extension(GameEntity block)
    {
        public Blockers<object> moveBlockers =>
            new(ReasonsOf(block), reasons => block.isMovingBlocked = reasons.Count > 0);
    }

    static HashSet<object> ReasonsOf(GameEntity block)
    {
        var reasons = reasonsOfBlocks.GetOrCreateValue(block);
        // The object of a destroyed block is used again for another.
        if (reasons.Life != block.creationIndex)
        {
            reasons.Life = block.creationIndex;
            reasons.Set.Clear();
        }
        return reasons.Set;
    }

    sealed class Reasons
    {
        public int Life = -1;
        public readonly HashSet<object> Set = [];
    }
}
