/*
 * Turns calls from services into popup entities and flags in the contexts. The reachability popup
 * is the one remembered between calls: showing it pauses the game, and hiding it needs the stored
 * entity to close it and lift the pause.
 */
using Tormel.Game.Base.Splash;

namespace Tormel.Game.Base.Ui.ServicePopups;

/// <inheritdoc cref="IPopupsUIService"/>
public sealed class PopupsUIService(Contexts contexts) : IPopupsUIService
{
    GameEntity? reachabilityPopup;

    public Task ShowNoInternetPopup()
    {
        var answer = new TaskCompletionSource<bool>();
        contexts.game.Open<NoInternetPopupView>(canvas: CanvasType.App, tcs: answer);
        return SplashScreenService.HideSplashScreenAndRunTask(
            contexts,
            SplashScreenBlockerReason.NoInternet,
            answer.Task
        );
    }

    public void ShowReachabilityPopup()
    {
        contexts.gameState.isPause = true;
        reachabilityPopup = contexts.game.Open<ReachabilityPopupView>(canvas: CanvasType.App);
    }

    public void HideReachabilityPopup()
    {
        // A hide without a show before it leaves a pause set elsewhere as it is.
        if (reachabilityPopup == null)
            return;
        // The entity may be gone already; the pause below ends in either case.
        if (reachabilityPopup.isEnabled)
            reachabilityPopup.isDestroyed = true;
        reachabilityPopup = null;
        contexts.gameState.isPause = false;
    }

    public void ShowAsyncLoading(bool cancelable)
    {
        // The flag comes first, because the entity that carries isCancelable is expected to exist
        // on the next line.
        contexts.app.isAsyncLoading = true;
        contexts.app.asyncLoadingEntity!.isCancelable = cancelable;
    }

    public void HideAsyncLoading() => contexts.app.isAsyncLoading = false;

    public void ShowGenericPopup(string title, string text, string buttonText) =>
        contexts
            .game.Open<GenericPopupView>(canvas: CanvasType.App)
            .AddGenericPopupData(new(title, text, buttonText));
}
