using Tormel.Game.Ui.Modals;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Whether taps on blocks count at the moment.</summary>
public static class BlockInteraction
{
    public static bool IsDisabled(Contexts contexts)
    {
        var game = contexts.game;
        return contexts.gameState.isPause
            || game.isLevelFailed
            || game.isLevelComplete
            || game.isPvpModeStartCountDownActive
            || !game.isAllFadeInComplete
            || ModalService.Instance.HasAnyModalUi
            || IsLearningToTurn(game)
            || game.isOverlayTutorialBlockInteractionLocked
            || game.isPowerUpBlockInteractionLocked
            || Host.Current.Pointer.Touches.Count > 1;
    }

    static bool IsLearningToTurn(GameContext game) =>
        game is { hasTutorialStep: true, tutorialStep.Value: 1 }
        && Configs.Tormel.LockGameplayForRotateTutorial;
}
