using Tormel.Game.App.LoadingScreen;

namespace Tormel.Game.Builder.Entry;

/// <summary>Opens the builder, unless a level of the puzzle is just ending or something has opened on the way.</summary>
sealed class OpenGameSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.BrisquellOpenGameRequest.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) => entity.isBrisquellOpenGameRequest;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var request in entities)
            request.Destroy();
        if (
            contexts.game
                is { isLevelCompleteRequested: false, isLevelComplete: false, isLevelFailed: false }
            && !ModalService.Instance.HasAnyModalUi
        )
        {
            BrisquellService.Instance.Start();
            return;
        }
        LoadingScreenService.HideLoadingScreen(contexts);
        if (ModalService.Instance.HasAnyModalUi)
            GoOnAfterwards().FireAndForget();
    }

    /// <summary>The player answers what has opened, and needn't press again. A level that ends meanwhile comes first.</summary>
    static async Task GoOnAfterwards()
    {
        await LevelService.Scope.Until(static () => !ModalService.Instance.HasAnyModalUi);
        if (LevelService.IsOpen && !Contexts.sharedInstance.game.isLevelCompleteRequested)
            Request();
    }

    /// <summary>For buttons: covers the pile and asks for the builder.</summary>
    public static void Request() =>
        LoadingScreenService.ShowLoadingScreen(Contexts.sharedInstance, static () =>
            Contexts.sharedInstance.brisquell.CreateEntity().isBrisquellOpenGameRequest = true
        );
}
