namespace Tormel.Game.Progression.Lives;

/// <summary>Lives instead of moves on the main track.</summary>
sealed class LivesOnMainTrackFeature : Feature
{
    public LivesOnMainTrackFeature(Contexts contexts) { }
}
