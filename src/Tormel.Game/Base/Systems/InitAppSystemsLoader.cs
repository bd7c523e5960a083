/*
 * Starts the systems that CreateAppSystemsLoader built, so that loader must have run before.
 * Afterwards CorvaneService drives them through its Updated and Deinited events.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Systems;

/// <summary>From here on the systems run in every step, until the game ends.</summary>
public sealed class InitAppSystemsLoader() : Loader("init_app_systems")
{
    public AppSystems AppSystems { get; private set; } = null!;

    protected override Task Load(LoaderCollection loaders)
    {
        AppSystems = loaders.GetLoader<CreateAppSystemsLoader>().AppSystems;
        Host.Current.Screen.TargetFrameRate = Configs.App.TargetFrameRate;
        // Comes before the subscription, so that no system executes uninitialized.
        AppSystems.Initialize();
        CorvaneService.Instance.Updated += Update;
        CorvaneService.Instance.Deinited += AppSystems.TearDown;
        return Task.CompletedTask;
    }

    void Update()
    {
        // Events are delivered within Execute, so Cleanup must follow: it destroys entities that
        // listeners still have to hear of.
        AppSystems.Execute();
        AppSystems.Cleanup();
    }
}
