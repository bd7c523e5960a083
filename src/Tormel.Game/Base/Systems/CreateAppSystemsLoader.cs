/*
 * Builds the list of systems and publishes it in the app context, but doesn't start it:
 * InitAppSystemsLoader fetches it from here and does that.
 */
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Systems;

public sealed class CreateAppSystemsLoader() : Loader("create_app_systems")
{
    /// <summary>
    /// Null until Load has run.
    /// </summary>
    public AppSystems AppSystems { get; private set; } = null!;

    protected override Task Load(LoaderCollection loaders)
    {
        var contexts = Contexts.sharedInstance;
        AppSystems = new AppSystems(contexts, Host.Current.MainThread);
        AppSystems.Commit();
        contexts.app.SetAppSystems(AppSystems);
        return Task.CompletedTask;
    }
}
