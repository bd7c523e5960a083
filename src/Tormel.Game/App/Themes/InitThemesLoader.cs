using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Themes;

public sealed class InitThemesLoader() : Loader("init_themes_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        ThemesService.Load(Contexts.sharedInstance);
        return Task.CompletedTask;
    }
}
