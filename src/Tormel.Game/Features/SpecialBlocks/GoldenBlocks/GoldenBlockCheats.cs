/*
 * Debug options that make golden blocks without waiting for the counter, one through the usual
 * spawning and the other by changing all blocks directly.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.GoldenBlocks;

public sealed class GoldenBlockCheats : ICorvaneDebugOption
{
    public void SpawnGoldenBlock() => GoldenBlockService.SpawnGoldenBlock();

    /// <summary>All at once, which no player ever sees.</summary>
    public void TurnEverythingToGoldenBlocks()
    {
        foreach (var block in BlockService.BlockGroup.GetEntities())
        {
            if (block.hasBlockType && block.blockType.Value == BlockType.GoldenBlock1x1)
                continue;
            // Setting the flag is what makes GoldenBlockFeature add the glints.
            block.ReplaceBlockType(BlockType.GoldenBlock1x1);
            block.isGoldenBlock = true;
        }
    }
}
