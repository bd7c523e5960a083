using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Ui.Modals;

/// <summary>Whether the player is looking at the game itself: nothing lies over it that they read, answer or wait for.</summary>
public static class PlayerAttention
{
    public static bool IsFree =>
        Contexts.sharedInstance.game
            is { isLoadingScreenActive: false, isOverlayTutorialActive: false }
        && !ModalService.Instance.HasAnyModalUi
        && !CorvaneService.Instance.AppPausedService.IsShowingAd;
}
