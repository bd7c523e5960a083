namespace Tormel.Game.Base.Ui.LoadingOverlay;

/// <summary>Covers the screen as soon as somebody has to wait.</summary>
public sealed class AsyncLoadingSystem(Contexts contexts)
    : ReactiveSystem<AppEntity>(contexts.app, AppMatcher.AsyncLoading.Added())
{
    protected override bool Filter(AppEntity entity) => entity.isAsyncLoading;

    protected override void Execute(List<AppEntity> entities) =>
        contexts.game.Show<AsyncLoadingView>(CanvasType.AppUnsafe, isPooled: true);
}
