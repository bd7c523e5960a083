/*
 * Loads the themes, starts the themed interface and only then shows the splash screen, so that it
 * finds both in place.
 */
using Tormel.Game.App.Loading;
using Tormel.Game.App.Splash;

namespace Tormel.Game.App.Themes;

public sealed class InitThemesLoader() : Loader("init_themes_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        ThemesService.Load(Contexts.sharedInstance);
        ThemedInterface.Start(Host.Current);
        SplashScreenView.Show();
        return Task.CompletedTask;
    }
}
