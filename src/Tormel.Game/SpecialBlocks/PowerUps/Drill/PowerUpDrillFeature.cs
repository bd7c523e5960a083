namespace Tormel.Game.SpecialBlocks.PowerUps.Drill;

/// <summary>A drill that goes through a whole row.</summary>
sealed class PowerUpDrillFeature : Feature
{
    public PowerUpDrillFeature(Contexts contexts) { }
}
