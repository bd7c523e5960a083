using Tormel.Game.Builder.Ads;
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Effects;
using Tormel.Game.Builder.Input;

namespace Tormel.Game.Builder.Board;

/// <summary>Clouds lift when the player has reached their level, or enough points in an event.</summary>
public sealed class LockedAreaOpening(Contexts contexts)
{
    readonly BrisquellContext builder = contexts.brisquell;

    public void TryOpen(BrisquellEntity area)
    {
        if (!contexts.Allows(InputState.UnlockButton) || !CanOpen(contexts, area))
            return;
        var cells = area.lockedArea.Value;
        var closed = builder.lockedAreaMap.Value;
        closed.RemoveWhere(cells.Contains);
        area.isDestroyed = true;
        builder.ReplaceLockedAreaMap(closed);
        Sounds.Play(Configs.BrisquellEffects.CloudUnlockAudio);
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Heavy);
        builder.CreateEntity().AddRequestUiEffect(UiEffectType.NewLand);
        Tracking.Instance.TrackCloudUnlocked(area.lockedArea.Level);
        BrisquellAdService.ShowGridUnlockInterstitial(Configs.BrisquellAds.AdDelayGridUnlock);
    }

    public static bool CanOpen(Contexts contexts, BrisquellEntity area) =>
        StandingOf(contexts) >= area.lockedArea.Level;

    /// <summary>What clouds and crates go by: the player's level, or the points of an event.</summary>
    public static int StandingOf(Contexts contexts) =>
        contexts.brisquell.loadedBoard.UsesXp ? contexts.brisquell.playerLevel.Value
        : contexts.brisquell.hasPlayerEventPoints ? contexts.brisquell.playerEventPoints.Value
        : 0;
}
