using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Saves;

/// <summary>Brings a saved game of an older version up to date before anybody reads it.</summary>
public sealed class LocalBackendUserDataLoader() : Loader("local_backend_user_data_async")
{
    protected override Task Load(LoaderCollection loaders)
    {
        foreach (var step in Configs.App.LocalMigrations)
            step.Migrate();
        return Task.CompletedTask;
    }
}
