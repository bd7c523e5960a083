using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Sessions;

/// <summary>Finds out whether the game was ever started before.</summary>
public sealed class InitFirstSessionLoader() : Loader("init_first_session")
{
    protected override Task Load(LoaderCollection loaders)
    {
        CorvaneService.Instance.IsFirstSession = !SessionsSaves.FirstSession.Exists;
        SessionsSaves.FirstSession.Value = 0;
        return Task.CompletedTask;
    }
}
