using Tormel.Game.Services.Developer;
using Tormel.Game.Ui.Settings;

namespace Tormel.Game.Ui;

/// <summary>Screens that can be hard to reach.</summary>
public sealed class UICheats : ICorvaneDebugOption
{
    public void OpenSettings() => SettingsScreenView.Open();
}
