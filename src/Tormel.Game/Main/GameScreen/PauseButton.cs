using Tormel.Game.Blocks.Interface;
using Tormel.Game.Main.MainMenu;

namespace Tormel.Game.Main.GameScreen;

/// <summary>Pauses the game and opens the main menu: the way back where there is no dock.</summary>
public sealed class PauseButton
    : MenuButton,
        IAnyPauseNotificationListener,
        IAnyPauseNotificationRemovedListener
{
    public PauseButton()
        : base("pause", Pause)
    {
        HasNews = Game.hasPauseNotification;
        Scope.Listen<IAnyPauseNotificationListener>(this);
        Scope.Listen<IAnyPauseNotificationRemovedListener>(this);
    }

    public void OnAnyPauseNotification(GameEntity entity) => HasNews = true;

    public void OnAnyPauseNotificationRemoved(GameEntity entity) => HasNews = false;

    static void Pause()
    {
        Contexts.sharedInstance.gameState.isPause = true;
        Game.hasPauseNotification = false;
        Game.Open<MainMenuView>(isPooled: true);
    }
}
