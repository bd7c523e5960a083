using Tormel.Game.Base.LoadingScreen;
using Tormel.Game.Builder.Stage;

namespace Tormel.Game.Builder.Entry;

/// <summary>The way from the puzzle to the builder.</summary>
sealed class TormelBrisquellFeature : Feature
{
    public TormelBrisquellFeature(Contexts contexts)
    {
        LoadingScreenService.Cover = static () => new CloudCover();
        Add(new InitializeWorldUnlockLevelsSystem(contexts));
        Add(new OpenGameSystem(contexts));
        Add(new BrisquellUnlockFeatureSystem(contexts));
    }
}
