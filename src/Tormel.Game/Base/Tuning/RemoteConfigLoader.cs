using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Tuning;

/// <summary>Lets every record read its remote values, those of the player's own file included.</summary>
public sealed class RemoteConfigLoader() : Loader("remote_config_async")
{
    protected override Task Load(LoaderCollection loaders)
    {
        if (Host.Current.Settings.RemoteValues is { } values)
            RemoteConfig.GetInstance().Add("remote-config.json", values);
        // Only who works on the game can do without them, to see the values of the files.
        if (!Host.Current.Settings.IsDeveloper || Configs.App.UseRemoteConfig)
            ConfigCatalog.Instance.UpdateRemoteConfigs();
        return Task.CompletedTask;
    }
}
