using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Journal;

/// <summary>Remembers everything that the player has ever made.</summary>
sealed class DiscoveryFeature : Feature
{
    public DiscoveryFeature(Contexts contexts)
    {
        Add(new LoadDiscoveriesSystem(contexts));
        Add(new DiscoverySystem(contexts));
        Insert(new SaveDiscoveriesSystem(contexts), folder: typeof(SavingBarrier));
    }
}
