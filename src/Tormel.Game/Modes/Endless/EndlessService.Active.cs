namespace Tormel.Game.Modes.Endless;

public static partial class EndlessService
{
    public static bool IsEndlessModeActive(Contexts contexts) =>
        contexts is { gameMode.hasActiveMode: true, config.hasEndlessModeGameModeConfig: true }
        && contexts.gameMode.activeMode.Value
            == contexts.config.endlessModeGameModeConfig.Value.ModeId;
}
