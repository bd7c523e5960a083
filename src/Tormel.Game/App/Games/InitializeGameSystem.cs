using Tormel.Game.Ui.Dock;
using Tormel.Game.Ui.GameScreen;
using Tormel.Game.Ui.MainMenu;
using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.Games;

/// <summary>Sets the game going: its random source, its interface and the first round.</summary>
sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.Game = new RandomService(RandomService.App.Int());
        var hasDock = Configs.Tormel.BottomMenuBarActive;
        contexts.game.Show<TormelGameUiView>();
        if (hasDock)
            contexts.game.Show<MenuBottomBarView>();
        GameStateService.Instance.IsGameReady = true;
        if (hasDock || CorvaneService.Instance.IsFirstSession)
            contexts.gameState.isStartRound = true;
        else
            OpenMainMenu();
    }

    void OpenMainMenu()
    {
        contexts.gameState.isPause = true;
        contexts.game.Open<MainMenuView>();
    }
}
