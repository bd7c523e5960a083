using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Tuning;

/// <summary>Reads all tuning files, so that a mistake in one stops the start and not the game in the middle.</summary>
/// <param name="check">Throws where values don't go together.</param>
public sealed class ConfigLoader(Action check) : Loader("configs_addressed_assets")
{
    protected override Task Load(LoaderCollection loaders)
    {
        ConfigCatalog.Instance.LoadAll();
        check();
        return Task.CompletedTask;
    }
}
