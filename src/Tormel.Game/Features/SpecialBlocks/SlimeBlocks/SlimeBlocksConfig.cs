using Tormel.Game.Features.Tutorials.Films;

namespace Tormel.Game.Features.SpecialBlocks.SlimeBlocks;

[Config("SlimeBlocks")]
public interface ISlimeBlocksConfig
{
    [Remote]
    bool Enabled { get; }

    /// <summary>First level with slime, counted from 0.</summary>
    [Remote]
    int UnlockLevel { get; }

    /// <summary>Cleared blocks that a slime lasts, at least; so many blocks stay free of it.</summary>
    int MinMovesToRemoveSlime { get; }

    /// <summary>The first slime lasts for so many percent of the blocks, at most.</summary>
    int MaxMovesToRemoveSlimePercent { get; }

    /// <summary>No slime lasts longer.</summary>
    int MaxMovesToRemoveSlimeCap { get; }

    /// <summary>Slimes by the level's number, as the player reads it; none on all others.</summary>
    Dictionary<int, int> SlimeBlocksCountInLevels { get; }
    VideoTutorialData VideoTutorialData { get; }
}
