using Tormel.Game.Blocks.Levels.Layouts;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Which levels a mode has and how they are played.</summary>
public sealed record LevelModuleConfig : IGameModeModuleConfig
{
    public ListedLevelSet? LevelSet { get; init; }

    /// <summary>Every start draws a level; none counts as reached.</summary>
    public bool LevelsAreSelectedRandomly { get; init; }

    /// <summary>A level in progress is kept and goes on later.</summary>
    public bool SaveLevelState { get; init; }

    /// <summary>Clearing all blocks does not win the level: the mode decides.</summary>
    public bool BlockAutoLevelComplete { get; init; }
    public bool PlayWinParticlesOnLevelComplete { get; init; } = true;

    /// <summary>Failing or quitting leads on to the next level too.</summary>
    public bool IncrementLevelOnExit { get; init; }

    /// <summary>The level starts with the mode.</summary>
    public bool AutoLoadLevel { get; init; } = true;

    /// <summary>The moves that are left are kept with the level.</summary>
    public bool UseMoveCount { get; init; }

    /// <summary>From this level on, later passes come in another order.</summary>
    public int ShuffleLevelsFromLevel { get; init; }

    /// <summary>Levels change places only within their group.</summary>
    public int ShuffleGroups { get; init; } = 1;

    /// <summary>The asset that shows the blocks, instead of the usual one.</summary>
    public string? BlockViewOverride { get; init; }
    public bool BlocksHaveMoveDirections { get; init; } = true;

    /// <summary>The mode handles taps on blocks itself.</summary>
    public bool BlocksHaveCustomMoveFunction { get; init; }

    public void Init(Contexts contexts)
    {
        contexts.gameMode.ReplaceLevelModuleConfig(this);
        if (!BlockAutoLevelComplete)
            return;
        var blocker = contexts.game.CreateEntity();
        blocker.isLevelCompleteBlocker = true;
        blocker.isCleanUpWithLevel = true;
    }

    public void OnModeExit(Contexts contexts)
    {
        if (contexts.gameMode.hasLevelModuleConfig)
            contexts.gameMode.RemoveLevelModuleConfig();
        // The next mode may not count moves.
        if (contexts.gameMode.hasGameModeRemainingMoves)
            contexts.gameMode.RemoveGameModeRemainingMoves();
    }
}
