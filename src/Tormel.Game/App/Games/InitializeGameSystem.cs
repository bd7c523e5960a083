namespace Tormel.Game.App.Games;

/// <summary>Sets the game going: its random source, its interface and the first round.</summary>
sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.Game = new RandomService(RandomService.App.Int());
        GameStateService.Instance.IsGameReady = true;
        contexts.gameState.isStartRound = true;
    }
}
