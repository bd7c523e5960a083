using Tormel.Game.Features.Modes.Framework.Ending;
using Tormel.Game.Features.Modes.Framework.Levels;

namespace Tormel.Game.Features.Modes.Framework;

/// <summary>Makes all modes known, and tells the running one how its levels end.</summary>
sealed class GameModesSystem(Contexts contexts) : IInitializeSystem, ITearDownSystem
{
    public void Initialize()
    {
        LevelService.AttemptOver += Tell;
        var modes = Configs.GameModesGlobal.GameModes;
        if (modes.Count > 0)
            contexts.gameMode.ReplaceGameModesList(modes.ToDictionary(static mode => mode.ModeId));
    }

    /// <summary>Whoever closes the game leaves the mode, and finds everything else as it was before.</summary>
    public void TearDown()
    {
        LevelService.AttemptOver -= Tell;
        GameModeManagementService.Leave();
    }

    static void Tell(AttemptEnd how)
    {
        if (how != AttemptEnd.Left)
            LevelGameModeModuleService.ForgetState();
        if (how != AttemptEnd.Won)
            return;
        GameModeManagementService.Running?.OnLevelWon();
        ModeCoins.Owe();
        LevelGameModeModuleService.CountWin();
    }
}
