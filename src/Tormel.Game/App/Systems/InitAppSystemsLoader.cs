/*
 * Takes the systems from CreateAppSystemsLoader, which must have made them by then, and ties them
 * to the service's updates and its end.
 */
using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Systems;

/// <summary>From here on the systems run in every step.</summary>
public sealed class InitAppSystemsLoader() : Loader("init_app_systems")
{
    protected override Task Load(LoaderCollection loaders)
    {
        var systems = loaders.GetLoader<CreateAppSystemsLoader>().AppSystems;
        // Comes before the subscription, so that no update executes systems that aren't
        // initialized.
        systems.Initialize();
        CorvaneService.Instance.Updated += () =>
        {
            systems.Execute();
            systems.Cleanup();
        };
        CorvaneService.Instance.Deinited += systems.TearDown;
        return Task.CompletedTask;
    }
}
