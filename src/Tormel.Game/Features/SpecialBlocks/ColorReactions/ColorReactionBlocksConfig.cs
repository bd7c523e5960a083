using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.ColorReactions;

/// <summary>Blocks stand still until neighbours of their colour leave.</summary>
[Config("ColorReactionBlocks")]
public interface IColorReactionBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with them, counted from 1.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Block skins on which the first of the two colours is seen better.</summary>
    string[] LightColorSkinIdList { get; }
    Color LightColorReactionColor { get; }
    Color DarkColorReactionColor { get; }
    VideoTutorialData VideoTutorialData { get; }

    /// <summary>Where they are, level by level.</summary>
    IReadOnlyList<ColorReactionLevelData> ColorReactionLevelData { get; }
}
