using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Entry;

/// <summary>Chooses the rules that are in use and opens the board's view.</summary>
sealed class InitializeGameSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        RandomService.Game = new RandomService(RandomService.App.Int());
        var rules = Configs.BrisquellBalancingTest;
        contexts.brisquell.isBrisquellUsingCvCurrency = rules.UsingCvCurrency.GetAtIndexClamped(
            rules.Version
        );
        contexts.brisquell.CreateGameCanvasView("BoardView");
        contexts.brisquell.CreateGameCanvasView("BrisquellGameUi");
    }
}
