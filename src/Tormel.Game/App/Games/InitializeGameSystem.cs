using Tormel.Game.Ui.Views;

namespace Tormel.Game.App.Games;

/// <summary>Sets the game going: its random source, its interface and the first round.</summary>
sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.Game = new RandomService(RandomService.App.Int());
        OpenInterface();
        GameStateService.Instance.IsGameReady = true;
        contexts.gameState.isStartRound = true;
    }

    void OpenInterface()
    {
        contexts.game.CreateGameCanvasView("TormelGameUi");
        if (Configs.Tormel.BottomMenuBarActive)
            contexts.game.CreateGameCanvasView("BottomMenuOverlayView");
        else if (!CorvaneService.Instance.IsFirstSession)
            OpenMainMenu();
    }

    void OpenMainMenu()
    {
        contexts.gameState.isPause = true;
        contexts.game.CreateGameScreen("Tormel MainMenu");
    }
}
