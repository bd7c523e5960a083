using Tormel.Game.Base.Ui.BackKey;
using Tormel.Game.Blocks.Interface;

namespace Tormel.Game.Features.Modes.Framework.Interface;

/// <summary>The way out of a mode, and the way back to the beginning of its level.</summary>
[ViewAsset("GameModeGameUI")]
public sealed class GameModeOperationsUiView : GameModeGameUiView
{
    /// <summary>In a narrow window the title needs the room beside the way out.</summary>
    static readonly Spot restartSpot = Spots.Restart with { Narrow = new(-460, 84) };

    protected override void Build()
    {
        Places.Put(Kit.IconButton("close", Quit, 48).On(Spots.Settings));
        if (LinkedEntity.isOperationUiRestartButtonActive)
            Places.Put(Kit.IconButton("retry", Restart, 48).On(restartSpot));
        Scope.OnBackKey(Quit);
    }

    static GameModeContext Mode => Contexts.sharedInstance.gameMode;

    /// <summary>A tutorial is seen to its end first, and whoever has won gets the coins for it.</summary>
    static bool MayLeaveLevel =>
        !Mode.hasActiveGameModeTutorial && !Contexts.sharedInstance.game.isLevelComplete;

    static void Quit()
    {
        if (!MayLeaveLevel)
            return;
        if (
            Mode is
            {
                hasDefaultGameModeUiConfig: true,
                defaultGameModeUiConfig.Value.QuitWarningPopupActive: true
            }
        )
            Contexts.sharedInstance.game.CreateGamePopup(
                ViewAssets.NameOf<GameModeQuitWarningPopup>(),
                isPooled: true
            );
        else
            GameModeManagementService.EndMode(GameModeEndType.Quit, loadMainTrack: true);
    }

    static void Restart()
    {
        if (MayLeaveLevel)
            GameModeManagementService.RestartGameMode();
    }
}
