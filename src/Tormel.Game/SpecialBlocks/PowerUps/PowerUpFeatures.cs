namespace Tormel.Game.SpecialBlocks.PowerUps;

/// <summary>What all power-ups share: stock, aim, blast, and the bomb that is thrown.</summary>
sealed class PowerUpFeatures : Feature
{
    public PowerUpFeatures(Contexts contexts) { }
}
