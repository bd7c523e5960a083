namespace Tormel.Game.Features.Modes.Offers;

/// <summary>A block of the main track turns into the door to a mode for a while.</summary>
[Config("GameModeBlocks")]
public interface IGameModeBlocksConfig
{
    [Remote]
    bool Active { get; }

    /// <summary>First level with such blocks, counted from 1.</summary>
    [Remote]
    int ActivationLevel { get; }

    /// <summary>Cleared blocks until the next one; 0 = none.</summary>
    [Remote]
    int BlockCountToMoveToSpawn { get; }

    /// <summary>With so few blocks left they don't count.</summary>
    int MinBlockAmountToCount { get; }

    /// <summary>Nor with so few moves left.</summary>
    int MinMovesAmountToCount { get; }

    /// <summary>Seconds that it stays.</summary>
    [Remote]
    float DurationToDestroyBlock { get; }

    /// <summary>Which of the rotations below is in use, counted from 0.</summary>
    [Remote]
    int GameModeDataVariant { get; }

    /// <summary>Rotations: the modes offered, one after the other.</summary>
    GameModeData[][] GameModeDataVariants { get; }

    /// <summary>Seconds from the tap to the offer.</summary>
    float AnimationDuration { get; }

    /// <summary>How far it shakes meanwhile, in cells.</summary>
    float AnimationStrength { get; }

    /// <summary>The block is gone with the offer; otherwise it becomes a plain one again.</summary>
    bool DestroyOriginalBlockOnClick { get; }
}
