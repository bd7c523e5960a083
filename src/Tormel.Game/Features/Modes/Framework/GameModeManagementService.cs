using Tormel.Game.Base.Blockers;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Starts, restarts and ends modes. Nobody else does, so whatever a mode changes is put back in every way out.</summary>
public static class GameModeManagementService
{
    /// <summary>The kind of all levels of modes.</summary>
    public const string LevelType = "Mode";

    static readonly Dictionary<string, GameMode> rules = [];
    static Scope? scope;

    static GameModeManagementService() =>
        Statics.OnReset(static () =>
        {
            rules.Clear();
            scope = null;
        });

    static Contexts Contexts => Contexts.sharedInstance;
    static GameModeContext Mode => Contexts.gameMode;

    /// <summary>The life of the running mode, from its start to its end in whatever way.</summary>
    public static Scope Scope => scope ??= Host.Current.Scope.Child("mode");

    /// <summary>The rules of the running mode, if it has any of its own.</summary>
    internal static GameMode? Running =>
        Mode.hasActiveMode ? rules.GetValueOrDefault(Mode.activeMode.Value) : null;

    public static bool IsActive(string modeId) =>
        Mode.hasActiveMode && Mode.activeMode.Value == modeId;

    public static void StartMode(string modeId)
    {
        if (Mode.hasGameModesList && Mode.gameModesList.Value.TryGetValue(modeId, out var config))
            StartMode(config);
    }

    public static void StartMode(GameModeConfig config)
    {
        Log.Info("Starting Mode " + config.ModeId);
        if (IsActive(config.ModeId) && !Mode.hasGameModeEnd)
        {
            RestartGameMode();
            return;
        }
        EndMode(GameModeEndType.ForceQuit, loadMainTrack: false);
        CleanUpUiAndLevel();
        Contexts.game.uiBlockers.Add(config);
        Mode.ReplaceActiveMode(config.ModeId);
        Mode.ReplaceGameModeConfig(config);
        Contexts.game.ReplaceLevelType(LevelType);
        Running?.OnModeStart();
        InitializeAllModules(config);
        Contexts.gameState.isPause = false;
    }

    /// <summary>The mode's next level, or the present one anew if it isn't won.</summary>
    public static void RestartGameMode()
    {
        if (!Mode.hasActiveMode)
            return;
        if (!Contexts.game.isLevelComplete)
            LevelService.EndAttempt(AttemptEnd.BegunAnew);
        CleanUpUiAndLevel();
        Mode.ReplaceActiveMode(Mode.activeMode.Value);
        InitializeAllModules(Mode.gameModeConfig.Value);
    }

    /// <param name="loadMainTrack">Otherwise the caller says what comes next.</param>
    public static void EndMode(GameModeEndType endType, bool loadMainTrack)
    {
        if (!Mode.hasActiveMode)
            return;
        var config = Mode.gameModeConfig.Value;
        try
        {
            if (!Mode.hasGameModeEnd)
            {
                Log.Info($"Ending Mode {config.ModeId} with a status: {endType}");
                Running?.OnModeEnd(endType);
            }
        }
        finally
        {
            if (endType == GameModeEndType.ForceQuit)
                CleanUpGameMode();
            else
                Mode.ReplaceGameModeEnd(endType, config);
            CleanUpUiAndLevel();
            Contexts.game.uiBlockers.Remove(config);
            if (loadMainTrack)
            {
                Contexts.game.ReplaceLevelType(LevelService.MainTrack);
                LevelService.StartCurrentLevel();
            }
        }
    }

    /// <summary>A level of the main track begins, whoever has asked for it: the mode makes way, unless it is leaving already.</summary>
    internal static void MakeWay()
    {
        if (!Mode.hasGameModeEnd)
            EndMode(GameModeEndType.ForceQuit, loadMainTrack: false);
    }

    /// <summary>The game closes: nothing follows, but everything is put back.</summary>
    internal static void Leave()
    {
        if (!Mode.hasGameModeEnd)
            Running?.OnModeEnd(GameModeEndType.ForceQuit);
        CleanUpGameMode();
    }

    internal static void Register(GameMode mode) => rules[mode.ModeId] = mode;

    /// <summary>Comes after all who react to the end of a mode.</summary>
    internal static void CleanUpGameMode()
    {
        if (!Mode.hasActiveMode)
            return;
        var config = Mode.gameModeConfig.Value;
        Mode.RemoveActiveMode();
        Mode.RemoveGameModeConfig();
        if (Mode.hasGameModeEnd)
            Mode.RemoveGameModeEnd();
        foreach (var module in config.Modules)
            module.Config.OnModeExit(Contexts);
        scope?.End();
        scope = null;
    }

    static void InitializeAllModules(GameModeConfig config)
    {
        foreach (var module in config.Modules)
            module.Config.Init(Contexts);
    }

    static void CleanUpUiAndLevel()
    {
        LevelService.CleanUp();
        ModalService.Instance.CloseAllScreens();
        ModalService.Instance.CloseAllPopups();
    }
}
