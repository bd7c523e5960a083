using Tormel.Game.Base.Developer;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.IceBlocks;

public sealed class IceBlocksCheats : ICorvaneDebugOption
{
    /// <summary>Whether the level can still be won or not.</summary>
    public void FreezeEveryNormalBlock()
    {
        foreach (var block in BlockService.BlockGroup.GetEntities().Where(BlockRoles.IsPlain))
            IceBlocksFeature.Freeze(block);
    }
}
