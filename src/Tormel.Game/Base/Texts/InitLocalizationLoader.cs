using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Texts;

/// <summary>Reads the texts in the language of the player's system.</summary>
public sealed class InitLocalizationLoader() : Loader("init_localization")
{
    protected override Task Load(LoaderCollection loaders)
    {
        LocalizationService.Instance.Language = Host.Current.Settings.Language;
        return Task.CompletedTask;
    }
}
