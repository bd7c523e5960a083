using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Ui.Settings;

namespace Tormel.Game.Main.Developer;

/// <summary>Screens that can be hard to reach.</summary>
public sealed class UICheats : ICorvaneDebugOption
{
    public void OpenSettings() => SettingsScreenView.Open();
}
