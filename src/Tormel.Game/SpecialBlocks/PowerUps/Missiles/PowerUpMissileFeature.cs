namespace Tormel.Game.SpecialBlocks.PowerUps.Missiles;

/// <summary>Missiles that seek blocks by themselves.</summary>
sealed class PowerUpMissileFeature : Feature
{
    public PowerUpMissileFeature(Contexts contexts) { }
}
