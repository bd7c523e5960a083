using Tormel.Game.Blocks.Levels;
using Tormel.Game.Features.Challenges.Playing;
using Tormel.Game.Features.Modes.Framework;

namespace Tormel.Game.Features.Modes.Endless;

public static partial class EndlessService
{
    public static GameModeConfig GameModeConfig =>
        Contexts.sharedInstance.config.endlessModeGameModeConfig.Value;

    public static string ModeId => GameModeConfig.ModeId;

    public static string ModeTrackingId => GameModeConfig.ModeTrackingID;

    /// <summary>The player can begin an endless game.</summary>
    public static bool IsEndlessAvailable =>
        Contexts.sharedInstance.config.hasEndlessModeGameModeConfig
        && Configs.TormelEndless.EndlessEnabled
        && Unlocks.Reached(Configs.TormelEndless.UnlockLevel);

    public static bool IsEndlessModeActive(Contexts contexts) =>
        contexts is { gameMode.hasActiveMode: true, config.hasEndlessModeGameModeConfig: true }
        && contexts.gameMode.activeMode.Value
            == contexts.config.endlessModeGameModeConfig.Value.ModeId;

    /// <summary>How a whole layer is cleared; a kind that doesn't exist counts as the usual one.</summary>
    public static EndlessLayerClearType GetLayerClearType(ITormelEndlessConfig config) =>
        Enum.IsDefined(config.PowerUpType) ? config.PowerUpType : EndlessLayerClearType.Progress;

    /// <summary>Leads to the endless pile, from wherever the player is.</summary>
    public static void StartEndlessMode()
    {
        RunningChallenge.GiveUp(Contexts.sharedInstance);
        if (IsEndlessModeActive(Contexts.sharedInstance))
            ModalService.Instance.LeavePopups();
        else
            GameModeManagementService.StartMode(GameModeConfig);
    }

    /// <summary>The player goes on after a new level was announced.</summary>
    public static void StartEndlessLevel(GameContext game)
    {
        game.ReplaceLevelStartTimestamp(Host.Current.Clock.UtcNow);
        game.ReplacePowerUpsUsed(0);
        game.powerUpsUsedEntity!.isCleanUpWithLevel = true;
    }
}
