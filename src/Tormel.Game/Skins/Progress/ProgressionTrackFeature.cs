namespace Tormel.Game.Skins.Progress;

/// <summary>The skin that fills up a little with every win.</summary>
sealed class ProgressionTrackFeature : Feature
{
    public ProgressionTrackFeature(Contexts contexts) { }
}
