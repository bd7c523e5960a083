using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Skins.Collection;

public sealed class BlockSkinData : SkinData
{
    public override string Type => SkinType.Blocks;

    /// <summary>How the skin shows blocks.</summary>
    public BlockModelContainer? BlockModels { get; init; }
}
