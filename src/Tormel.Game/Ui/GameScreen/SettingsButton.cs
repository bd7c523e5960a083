using Tormel.Game.Ui.Settings;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.GameScreen;

/// <summary>Opens the settings, and shows a mark while something there is new.</summary>
public sealed class SettingsButton
    : UiButton,
        IAnySettingsNotificationListener,
        IAnySettingsNotificationRemovedListener
{
    readonly Scope scope = Host.Current.Scope.Child("settings button");
    readonly Badge badge = new("!", 46);

    static GameContext Game => Contexts.sharedInstance.game;

    public SettingsButton()
        : base(Kit.Icon("settings", 58))
    {
        SizeDelta = new(96, 104);
        this.Put(badge.At(Vector2.One, -8, -8).Shown(Game.hasSettingsNotification));
        AddClickListener(_ => Open());
        scope.Listen<IAnySettingsNotificationListener>(this);
        scope.Listen<IAnySettingsNotificationRemovedListener>(this);
    }

    public void OnAnySettingsNotification(GameEntity entity) => badge.Active = true;

    public void OnAnySettingsNotificationRemoved(GameEntity entity) => badge.Active = false;

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }

    static void Open()
    {
        Game.hasSettingsNotification = false;
        SettingsScreenView.Open();
    }
}
