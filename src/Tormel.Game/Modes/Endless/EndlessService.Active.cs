namespace Tormel.Game.Modes.Endless;

public static partial class EndlessService
{
    /// <summary>The player can begin an endless game.</summary>
    public static bool IsEndlessAvailable =>
        Contexts.sharedInstance.config.hasEndlessModeGameModeConfig
        && Progression.Unlocks.Reached(Configs.TormelEndless.UnlockLevel);

    public static bool IsEndlessModeActive(Contexts contexts) =>
        contexts is { gameMode.hasActiveMode: true, config.hasEndlessModeGameModeConfig: true }
        && contexts.gameMode.activeMode.Value
            == contexts.config.endlessModeGameModeConfig.Value.ModeId;
}
