using Tormel.Game.Blocks.Effects;

namespace Tormel.Game.Blocks.Skins;

public sealed class TrailSkinData : SkinData
{
    public override string Type => SkinType.Trails;

    /// <summary>What a block on the move leaves behind it; nothing for a skin without a trail.</summary>
    public TrailLook? TrailPrefab { get; init; }
}
