/*
 * Shows the missing connection with a retry button, which completes the task source that the popup
 * was opened with.
 */
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <summary>The start needed a connection and found none.</summary>
[ViewAsset("NoInternetPopup")]
public sealed class NoInternetPopupView : SimplePopup
{
    protected override void Build() =>
        Add(
            Emblem("warning"),
            Title(Localization.KeyReachabilityTitle),
            Copy(Localization.KeyReachabilityCopy),
            MainAnswer(Localization.KeyReachabilityRetryButton, GoOn)
        );

    void GoOn()
    {
        // The popup can be open without a task source, and then there is nobody to answer.
        if (LinkedEntity.hasAsyncCanvasView)
            LinkedEntity.asyncCanvasView.Value.TrySetResult(true);
    }
}
