using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Entry;

/// <summary>What everything else in the builder needs first.</summary>
sealed class InitializationFeature : Feature
{
    public InitializationFeature(Contexts contexts)
    {
        Add(new InitializeGameSystem(contexts));
        Add(new CloseLinkedViewsSystem(contexts));
    }
}
