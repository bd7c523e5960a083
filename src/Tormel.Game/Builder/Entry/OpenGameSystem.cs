using Tormel.Game.Base.LoadingScreen;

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
        var isOpen = LevelService.IsOpen && !contexts.game.isLevelCompleteRequested;
        if (isOpen && !ModalService.Instance.HasAnyModalUi)
        {
            BrisquellService.Instance.Start();
            return;
        }
        LoadingScreenService.HideLoadingScreen(contexts);
        // A level that is ending comes first, and leads on by itself.
        if (isOpen)
            GoOnAfterwards().FireAndForget();
    }

    /// <summary>The player answers what has opened, and needn't press again.</summary>
    static async Task GoOnAfterwards()
    {
        await LevelService.Scope.Until(static () => !ModalService.Instance.HasAnyModalUi);
        if (!BrisquellService.Instance.IsOpen)
            Request();
    }

    /// <summary>For buttons: covers the pile and asks for the builder.</summary>
    public static void Request() =>
        LoadingScreenService.ShowLoadingScreen(Contexts.sharedInstance, static () =>
            Contexts.sharedInstance.brisquell.CreateEntity().isBrisquellOpenGameRequest = true
        );
}
