using Tormel.Game.App.Loading;

namespace Tormel.Game.App.Tuning;

/// <summary>Reads all tuning files, so that a mistake in one stops the start and not the game in the middle.</summary>
public sealed class ConfigLoader() : Loader("configs_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        ConfigCatalog.Instance.LoadAll();
        TuningRules.Check();
        return Task.CompletedTask;
    }
}
