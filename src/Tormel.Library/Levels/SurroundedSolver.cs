using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// The forward check of the generators that fill every cell: a block that others box in on four sides has to wait
/// until one of them has left, so that each block can be seen before its turn comes.
/// </summary>
public static class SurroundedSolver
{
    public static bool IsSolvableFwdOnly(IEnumerable<BlockData> blockLevel)
    {
        var left = Slider.From(blockLevel);
        var origins = left.Select(block => block.Position).ToList();
        do
        {
            for (var i = left.Count - 1; i >= 0; i--)
            {
                var block = left[i];
                if (CheckIfSurrounded(block.Position, block.Facing, origins))
                    continue;
                var blockers = left.FindAll(block.IsBlockedBy);
                if (blockers.Exists(block.Faces))
                    return false;
                if (blockers.Count == 0)
                    Remove(i);
            }
            if (left.Count < 2)
                return true;
        } while (RemoveFirstFree());
        return false;

        // A block that was walked past before it came free goes now, then all the others are looked at again.
        bool RemoveFirstFree()
        {
            var free = left.FindIndex(block =>
                !CheckIfSurrounded(block.Position, block.Facing, origins)
                && !left.Exists(block.IsBlockedBy)
            );
            if (free >= 0)
                Remove(free);
            return free >= 0;
        }

        void Remove(int index)
        {
            left.RemoveAt(index);
            origins.RemoveAt(index);
        }
    }

    /// <summary>Whether blocks have their origin in all four cells beside a position, across a direction.</summary>
    public static bool CheckIfSurrounded(
        Vector3Int position,
        Vector3Int direction,
        IReadOnlyCollection<Vector3Int> origins
    )
    {
        foreach (var side in BlockService.Directions)
            if (side != direction && side != -direction && !origins.Contains(position + side))
                return false;
        return true;
    }
}
