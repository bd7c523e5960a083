/*
 * Loads the themes first, as ThemesService.Instance throws until then, and only afterwards starts
 * the themed interface and shows the splash.
 */
using Tormel.Game.Base.Loading;
using Tormel.Game.Base.Splash;

namespace Tormel.Game.Base.Themes;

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
