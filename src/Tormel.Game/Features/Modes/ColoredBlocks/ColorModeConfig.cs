using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.ColoredBlocks;

/// <summary>Clear so many blocks of each colour.</summary>
[Config("ColorMode")]
public interface IColorModeConfig
{
    GameModeConfig GameModeConfig => Configs.GameModesGlobal.Get("ColoredBlocks");

    [Remote]
    bool ColoredBlocksModeActive { get; }

    /// <summary>First level of the main track that offers it, counted from 1.</summary>
    [Remote]
    int ColoredBlocksModeStartLevel { get; }

    /// <summary>Without effect, as the next ones: the mode leaves the skins as they are.</summary>
    string BlockSkinType { get; }
    string BlockSkinId { get; }
    string TrailSkinType { get; }
    string TrailSkinId { get; }

    /// <summary>Colours dealt to the blocks. The first ones are the easiest to tell apart, and all that early levels have.</summary>
    ObjectiveColor[] AllObjectiveColors { get; }

    /// <summary>Its levels in their order.</summary>
    List<ColorModeLevelData> ColorModeLevelDataList { get; }

    /// <summary>Share of the levels, from the first on, that doesn't come back after the last.</summary>
    float RemovedLowerLevels { get; }

    /// <summary>They come back shuffled within so many groups.</summary>
    int ShuffleGroups { get; }

    /// <summary>Seconds after which its explanation turns the page.</summary>
    float TutorialStepDuration { get; }

    /// <summary>Coins for a level, at most.</summary>
    int MaxReward { get; }

    /// <summary>Coins for a level, at least.</summary>
    int MinReward { get; }
}
