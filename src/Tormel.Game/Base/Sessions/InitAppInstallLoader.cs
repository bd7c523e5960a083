using Tormel.Game.Base.App;
using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Sessions;

/// <summary>Remembers when the game was started for the first time on this machine.</summary>
public sealed class InitAppInstallLoader() : Loader("init_app_install")
{
    protected override Task Load(LoaderCollection loaders)
    {
        if (SessionsSaves.AppInstall.Value == default)
            SessionsSaves.AppInstall.Value = Host.Current.Clock.UtcNow;
        CorvaneService.Instance.AppInstall = SessionsSaves.AppInstall.Value;
        return Task.CompletedTask;
    }
}
