using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>Finds a block with others around it, so that one lock can cover them all.</summary>
public static class LockPlaces
{
    static readonly Dictionary<int, Vector3Int[][]> lockPatterns = new()
    {
        [0] =
        [
            [],
        ],
        [2] =
        [
            [new(1, 0, 0), new(-1, 0, 0)],
            [new(0, 1, 0), new(0, -1, 0)],
        ],
        [4] =
        [
            [new(1, 0, 0), new(-1, 0, 0), new(0, 1, 0), new(0, -1, 0)],
        ],
        [6] =
        [
            [
                new(1, 0, 0),
                new(-1, 0, 0),
                new(0, 1, 0),
                new(0, -1, 0),
                new(1, 1, 0),
                new(-1, -1, 0),
            ],
            [
                new(1, 0, 0),
                new(-1, 0, 0),
                new(0, 1, 0),
                new(0, -1, 0),
                new(-1, 1, 0),
                new(1, -1, 0),
            ],
        ],
    };

    extension(BlockService)
    {
        /// <summary>A block in sight and the neighbours that share its lock; nothing when none fits.</summary>
        public static (GameEntity? Middle, HashSet<GameEntity>? Neighbours) FindLockBlockToReplace(
            Contexts contexts,
            float precision,
            int maxAttempts,
            int neededNeighbours
        )
        {
            for (var attempt = 0; attempt == 0 || attempt < maxAttempts; attempt++)
                foreach (var block in BlockService.FindBlocksInSight(precision + attempt))
                    if (
                        BlockRoles.IsPlain(block)
                        && BlockService.VerifyCandidate(
                            contexts,
                            block,
                            neededNeighbours,
                            out var neighbours
                        )
                    )
                        return (block, neighbours);
            return (null, null);
        }

        /// <summary>Whether the blocks of one of the patterns for that number stand around the candidate.</summary>
        public static bool VerifyCandidate(
            Contexts contexts,
            GameEntity candidate,
            int neededNeighbours,
            out HashSet<GameEntity> pickedNeighbours
        )
        {
            pickedNeighbours = [];
            foreach (var pattern in lockPatterns.GetValueOrDefault(neededNeighbours, []))
            {
                pickedNeighbours.Clear();
                foreach (var step in pattern)
                    if (
                        BlockService.FindInPlay(candidate.orientation.Position + step) is
                        { } neighbour
                    )
                        pickedNeighbours.Add(neighbour);
                if (pickedNeighbours.Count == neededNeighbours)
                    return true;
            }
            pickedNeighbours.Clear();
            return false;
        }
    }
}
