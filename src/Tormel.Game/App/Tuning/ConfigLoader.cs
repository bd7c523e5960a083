using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Tuning;

/// <summary>Loads the records that the start-up itself needs.</summary>
public sealed class ConfigLoader() : Loader("configs_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        _ = Configs.App;
        return Task.CompletedTask;
    }
}
