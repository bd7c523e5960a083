using Tormel.Game.Ui.MainMenu;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.Ui.GameScreen;

/// <summary>Pauses the game and opens the main menu: the way back where there is no dock.</summary>
public sealed class PauseButton
    : UiButton,
        IAnyPauseNotificationListener,
        IAnyPauseNotificationRemovedListener
{
    readonly Scope scope = Host.Current.Scope.Child("pause button");
    readonly Badge badge = new("!", 46);

    static GameContext Game => Contexts.sharedInstance.game;

    public PauseButton()
        : base(Kit.Icon("pause", 58))
    {
        SizeDelta = new(96, 104);
        this.Put(badge.At(Vector2.One, -8, -8).Shown(Game.hasPauseNotification));
        AddClickListener(static _ => Pause());
        scope.Listen<IAnyPauseNotificationListener>(this);
        scope.Listen<IAnyPauseNotificationRemovedListener>(this);
    }

    public void OnAnyPauseNotification(GameEntity entity) => badge.Active = true;

    public void OnAnyPauseNotificationRemoved(GameEntity entity) => badge.Active = false;

    protected override void Destroyed()
    {
        base.Destroyed();
        scope.End();
    }

    static void Pause()
    {
        Contexts.sharedInstance.gameState.isPause = true;
        Game.hasPauseNotification = false;
        Game.Open<MainMenuView>(isPooled: true);
    }
}
