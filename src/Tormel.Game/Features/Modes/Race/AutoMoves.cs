using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Modes.Race;

/// <summary>Moves that nobody taps: simulated opponents and helpers.</summary>
public static class AutoMoves
{
    extension(BlockService)
    {
        /// <summary>Moves a block as a tap would; false when it is of a kind that doesn't move.</summary>
        public static bool TryMoveBlock(GameEntity block)
        {
            var direction = BlockService.GetWorldMoveDirection(block);
            if (direction == Vector3Int.Zero)
                return false;
            if (!BlockService.TryMove(block, direction, bumpOnFail: true))
                block.ReplaceInvalidMove(direction);
            return true;
        }

        public static bool TryMoveOutOneRandomBlock() =>
            BlockService.TryGetMovableBlockEntity(out var block)
            && BlockService.TryMoveBlock(block);

        public static void FailToMoveRandomBlock()
        {
            if (BlockService.TryGetRandomImmovableBlockEntity(out var block))
                BlockService.TryMoveBlock(block);
        }

        /// <summary>Moves out up to so many blocks, one after the other.</summary>
        public static void MoveOutBlocks(int blockCountToMoveOut)
        {
            foreach (var block in BlockService.BlockGroup.GetEntities())
            {
                if (blockCountToMoveOut <= 0)
                    return;
                if (!block.hasMoveDirection || !BlockService.CanMoveOut(block))
                    continue;
                BlockService.TryMoveBlock(block);
                blockCountToMoveOut--;
            }
        }

        public static bool TryGetMovableBlockEntity([NotNullWhen(true)] out GameEntity? block) =>
            TryGetBlockEntity(shouldMove: true, out block);

        public static bool TryGetRandomImmovableBlockEntity(
            [NotNullWhen(true)] out GameEntity? block
        ) => TryGetBlockEntity(shouldMove: false, out block);
    }

    /// <summary>Draws blocks until one can leave, or can't, as asked.</summary>
    static bool TryGetBlockEntity(bool shouldMove, [NotNullWhen(true)] out GameEntity? block)
    {
        var blocks = BlockService.BlockGroup.GetEntities();
        for (var left = blocks.Length; left > 0; left--)
        {
            var pick = RandomService.Game.Int(left);
            block = blocks[pick];
            if (block.hasMoveDirection && BlockService.CanMoveOut(block) == shouldMove)
                return true;
            blocks[pick] = blocks[left - 1];
        }
        block = null;
        return false;
    }
}
