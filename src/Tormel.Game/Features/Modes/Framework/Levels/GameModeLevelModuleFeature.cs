/*
 * Drives the levels of a running mode through reactions to components. A new LevelModuleConfig
 * makes Begin fetch the saved number and, with AutoLoadLevel, raise a flag on which Load builds
 * the level. Taps, leaving blocks and new attempts then trigger the handlers that save progress.
 * Building and storage lie in LevelGameModeModuleService, whose Config is null outside such a mode
 * and so keeps most handlers quiet.
 */
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Blocks.Taps;
using static Tormel.Game.Features.Modes.Framework.Levels.LevelGameModeModuleService;

namespace Tormel.Game.Features.Modes.Framework.Levels;

/// <summary>A mode's own track of levels, with moves if it counts them. It goes on where the player left it.</summary>
sealed class GameModeLevelModuleFeature : Feature
{
    readonly GameContext game;
    readonly GameModeContext mode;

    public GameModeLevelModuleFeature(Contexts contexts)
    {
        (game, mode) = (contexts.game, contexts.gameMode);
        Add(mode.On(GameModeMatcher.GameModeEnd.Added(), SkipLevel));
        Add(mode.On(GameModeMatcher.LevelModuleConfig.Added(), Begin));
        Add(mode.On(GameModeMatcher.GameModeLoadLevel.Added(), Load));
        Add(mode.On(GameModeMatcher.GameModeCurrentLevel.Added(), SaveNumber));
        TapRules.Add(20, UseMove);
        Add(mode.On(GameModeMatcher.GameModeRemainingMoves.Added(), CheckMoves));
        Add(game.On(GameMatcher.MovedOut.Added(), SaveBlocks));
        Add(game.On(GameMatcher.CurrentLevelMetaData.Added(), SaveAttempt));
    }

    bool IsPlaying => Config != null && game is { isLevelComplete: false, isLevelFailed: false };

    /// <summary>In some modes who fails or quits finds the next level at the next visit.</summary>
    void SkipLevel(List<GameModeEntity> entities)
    {
        // CountWin already moves on after a win, so counting Complete here too would skip a level.
        // Quitting at level 4 saves 5.
        if (
            mode.gameModeEnd.GameModeEndType != GameModeEndType.Complete
            && Config is { IncrementLevelOnExit: true }
            && mode.hasGameModeCurrentLevel
        )
            SaveLevelNumber(CurrentLevel + 1);
    }

    void Begin(List<GameModeEntity> entities)
    {
        // Who leaves in the moment of a new start finds no level behind.
        if (mode.hasGameModeEnd)
            return;
        // This sets GameModeCurrentLevel, which Load needs and SaveNumber reacts to. Modes with
        // random levels leave it alone.
        LoadLevelNumber();
        if (Config is { AutoLoadLevel: true })
            mode.isGameModeLoadLevel = true;
    }

    void Load(List<GameModeEntity> entities)
    {
        // Lowered even if the mode has ended: a flag that stays up can't be added again, and no
        // later load would start.
        mode.isGameModeLoadLevel = false;
        if (!mode.hasGameModeEnd)
            LoadCurrentLevel();
    }

    void SaveNumber(List<GameModeEntity> entities)
    {
        if (Config == null)
            return;
        if (CountsLevels)
            SaveLevelNumber(CurrentLevel);
        // Replaces the attempt in the game context with the one saved for this level, or a new one
        // if none can be read.
        LoadMetaData();
    }

    /// <summary>Whatever the tap will do, but not for the last block.</summary>
    bool UseMove(GameEntity block)
    {
        // Stops at 0, and each replacement calls CheckMoves, also when the number stays the same.
        if (IsPlaying && mode.hasGameModeRemainingMoves && BlockService.BlockGroup.Count >= 2)
            mode.ReplaceGameModeRemainingMoves(Math.Max(mode.gameModeRemainingMoves.Value - 1, 0));
        return false;
    }

    void CheckMoves(List<GameModeEntity> entities)
    {
        if (!IsPlaying)
            return;
        // LoseIf gets the condition itself, not its result. Zero is not saved: going from 1 to 0
        // leaves 1 in the store, and LoadMoves takes up only numbers above 0.
        if (HaveMovesRunOut())
            LevelService.LoseIf(HaveMovesRunOut);
        else
            SaveMoves();
    }

    bool HaveMovesRunOut() =>
        mode is { hasGameModeRemainingMoves: true, gameModeRemainingMoves.Value: < 1 };

    void SaveBlocks(List<GameEntity> entities)
    {
        if (IsPlaying && Config is { SaveLevelState: true } && CountsLevels)
            SaveState();
    }

    void SaveAttempt(List<GameEntity> entities)
    {
        // The main track uses the same component, so its attempts must be kept out of the mode's
        // records.
        if (Config != null && game.currentLevelMetaData.Type == mode.activeMode.Value)
            SaveMetaData(game.currentLevelMetaData);
    }
}
