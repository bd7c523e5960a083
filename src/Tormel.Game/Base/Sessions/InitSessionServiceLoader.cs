/*
 * Starts the counting of sessions: the constructor subscribes to AppPausedService, which must
 * exist by then, and begins a session at once.
 */
using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Sessions;

public sealed class InitSessionServiceLoader() : Loader("init_session_service")
{
    protected override Task Load(LoaderCollection loaders)
    {
        CorvaneService.Instance.SessionsService = new SessionsService(CorvaneService.Instance);
        return Task.CompletedTask;
    }
}
