namespace Tormel.Game.Progression.Lives;

/// <summary>Lives that come back with time.</summary>
sealed class LivesFeature : Feature
{
    public LivesFeature(Contexts contexts) { }
}
