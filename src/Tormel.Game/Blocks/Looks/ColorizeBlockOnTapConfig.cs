namespace Tormel.Game.Blocks.Looks;

/// <summary>Tints a block by what its tap led to. Off: a block's colour shows its direction.</summary>
[Config("ColorizeBlockOnTap")]
public interface IColorizeBlockOnTapConfig
{
    [Remote]
    bool BlockColoringEnabled { get; }

    /// <summary>Pushed blocks are tinted too.</summary>
    [Remote]
    bool ColorizeBumpChain { get; }

    /// <summary>A stuck block turns green as well, so that nothing looks like a fault.</summary>
    [Remote]
    bool UseOnlyGreens { get; }
    Color green { get; }
    Color red { get; }

    /// <summary>Without effect, as the next ones: every skin is tinted.</summary>
    string BlockSkinType { get; }
    string AllowedSkinId { get; }
}
