using Tormel.Game.Base.Ui.Settings;

namespace Tormel.Game.Blocks.Interface;

/// <summary>Opens the settings.</summary>
public sealed class SettingsButton
    : MenuButton,
        IAnySettingsNotificationListener,
        IAnySettingsNotificationRemovedListener
{
    public SettingsButton()
        : base("settings", Open)
    {
        HasNews = Game.hasSettingsNotification;
        Scope.Listen<IAnySettingsNotificationListener>(this);
        Scope.Listen<IAnySettingsNotificationRemovedListener>(this);
    }

    public void OnAnySettingsNotification(GameEntity entity) => HasNews = true;

    public void OnAnySettingsNotificationRemoved(GameEntity entity) => HasNews = false;

    static void Open()
    {
        Game.hasSettingsNotification = false;
        SettingsScreenView.Open();
    }
}
