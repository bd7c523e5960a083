using Tormel.Game.Base.Loading;

namespace Tormel.Game.Main.Startup;

/// <summary>All that the first screen needs is there: the bar shows full.</summary>
public sealed class DisableSplashScreenLoader(LoadingProgress progress)
    : Loader("disable_splash_screen")
{
    protected override Task Load(LoaderCollection loaders)
    {
        progress.LastStep();
        return Task.CompletedTask;
    }
}
