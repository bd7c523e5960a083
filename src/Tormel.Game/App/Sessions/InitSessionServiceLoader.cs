using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Sessions;

public sealed class InitSessionServiceLoader() : Loader("init_session_service")
{
    protected override Task Load(LoaderCollection loaders)
    {
        CorvaneService.Instance.SessionsService = new SessionsService(CorvaneService.Instance);
        return Task.CompletedTask;
    }
}
