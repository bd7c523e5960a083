namespace Tormel.Game.Features.SpecialBlocks.PowerUps.PlacedBomb;

/// <summary>The bomb that is put on a block.</summary>
sealed class PowerUpBombFeature : Feature
{
    public PowerUpBombFeature(Contexts contexts) =>
        Add(new AtStart(static () => PowerupService.Add(new Bomb())));
}
