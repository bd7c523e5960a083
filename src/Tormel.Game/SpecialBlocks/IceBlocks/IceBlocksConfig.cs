using Tormel.Game.Services.Tutorials.Films;

namespace Tormel.Game.SpecialBlocks.IceBlocks;

[Config("IceBlocks")]
public interface IIceBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with ice, counted from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Frozen blocks on each level of the main track; none beyond the list.</summary>
    int[] IceBlocksCountInLevels { get; }
    VideoTutorialData VideoTutorialData { get; }
}
