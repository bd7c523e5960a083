namespace Tormel.Game.Features.Modes.Framework.Levels;

/// <summary>Puts a running mode to another of its levels, for developers.</summary>
static class LevelJump
{
    /// <summary>The mode's level, counted from 0; -1 while it isn't played.</summary>
    public static int From(string modeId) =>
        GameModeManagementService.IsActive(modeId)
            ? LevelGameModeModuleService.LevelOf(Configs.GameModesGlobal.Get(modeId)).Value
            : -1;

    public static void To(string modeId, int level)
    {
        if (level < 0 || !GameModeManagementService.IsActive(modeId))
            return;
        LevelGameModeModuleService.SaveLevelNumber(level);
        GameModeManagementService.RestartGameMode();
    }
}
