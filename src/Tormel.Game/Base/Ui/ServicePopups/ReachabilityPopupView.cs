/*
 * Shows the lost connection; its retry button leaves the popup open and only shows the loading
 * state for a second.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>The connection was lost. It closes by itself when the connection is back.</summary>
[ViewAsset("ReachabilityPopup")]
public sealed class ReachabilityPopupView : SimplePopup
{
    protected override void Build() =>
        Add(
            Emblem("warning"),
            Title(Localization.KeyReachabilityTitle),
            Copy(Localization.KeyReachabilityCopy),
            MainAnswer(Localization.KeyReachabilityRetryButton, Retry, stays: true)
        );

    public override void Unlink()
    {
        // Runs before base.Unlink, while the link is still there, so that a loading state begun by
        // Retry doesn't outlast the popup.
        if (IsLinked)
            Contexts.app.isAsyncLoading = false;
        base.Unlink();
    }

    void Retry()
    {
        Contexts.app.isAsyncLoading = true;
        Scope.After(1, () => Contexts.app.isAsyncLoading = false, slot: "retry", unscaled: true);
    }
}
