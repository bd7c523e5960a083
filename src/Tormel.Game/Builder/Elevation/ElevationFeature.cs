namespace Tormel.Game.Builder.Elevation;

/// <summary>Raised tiles, and what stands on them.</summary>
sealed class ElevationFeature : Feature
{
    public ElevationFeature(Contexts contexts) => Add(new ElevationSystem(contexts));
}
