using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.IceBlocks;

[Config("IceBlocks")]
public interface IIceBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with ice, counted from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Frozen blocks by the level's number, as the player reads it; none on all others.</summary>
    Dictionary<int, int> IceBlocksCountInLevels { get; }
    VideoTutorialData VideoTutorialData { get; }
}
