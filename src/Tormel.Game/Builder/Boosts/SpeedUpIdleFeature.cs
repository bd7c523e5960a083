namespace Tormel.Game.Builder.Boosts;

/// <summary>Houses that earn faster for a while.</summary>
sealed class SpeedUpIdleFeature : Feature
{
    public SpeedUpIdleFeature(Contexts contexts) { }
}
