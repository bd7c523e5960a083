using Tormel.Game.Builder.Panels;

namespace Tormel.Game.Builder.Trader;

/// <summary>Traders take things for experience, and leave when their list is done.</summary>
sealed class TraderFeature : Feature
{
    public TraderFeature(Contexts contexts)
    {
        Add(new TraderExchangeSystem(contexts));
        Add(new TraderLoadSystem(contexts));
        Add(
            new ShowPanelsSystem(contexts, BrisquellMatcher.TraderRequest, static () =>
                new TraderPanel()
            )
        );
    }
}
