/*
 * Shows the loading screen's view once at initialization; the view then closes and opens by itself
 * as isLoadingScreenActive changes.
 */
namespace Tormel.Game.Base.LoadingScreen;

public sealed class LoadingScreenFeature : Feature
{
    public LoadingScreenFeature(Contexts contexts) =>
        Add(new InitializeLoadingScreenSystem(contexts));
}

public sealed class InitializeLoadingScreenSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize() =>
        contexts.game.Show<LoadingScreenView>(CanvasType.AppUnsafe, isPooled: true);
}
