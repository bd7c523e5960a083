/*
 * Names the assets that serve as settings and splash screens.
 */
namespace Tormel.Game.Base.Ui;

[Config("Ui", IsPreset = true)]
public interface IUiConfig
{
    AssetReference SettingsScreenView { get; }
    AssetReference SplashScreenView { get; }
}
