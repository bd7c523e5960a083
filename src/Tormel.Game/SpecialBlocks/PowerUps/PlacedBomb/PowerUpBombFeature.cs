namespace Tormel.Game.SpecialBlocks.PowerUps.PlacedBomb;

/// <summary>A bomb that is put on a block.</summary>
sealed class PowerUpBombFeature : Feature
{
    public PowerUpBombFeature(Contexts contexts) { }
}
