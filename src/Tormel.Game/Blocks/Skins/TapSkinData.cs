namespace Tormel.Game.Blocks.Skins;

public sealed class TapSkinData : SkinData
{
    public override string Type => SkinType.Tap;

    /// <summary>What is seen where the player taps; nothing for a skin without an effect.</summary>
    public TapEffectLook? Effect { get; init; }
}
