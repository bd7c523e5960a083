using Tormel.Game.Base.App;
using Tormel.Game.Main.Dock;
using Tormel.Game.Main.GameScreen;
using Tormel.Game.Main.MainMenu;

namespace Tormel.Game.Main.Games;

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
