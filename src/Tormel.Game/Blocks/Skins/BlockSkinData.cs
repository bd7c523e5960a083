using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Blocks.Skins;

public sealed class BlockSkinData : SkinData
{
    public override string Type => SkinType.Blocks;

    /// <summary>How the skin shows blocks.</summary>
    public BlockModelContainer? BlockModels { get; init; }
}
