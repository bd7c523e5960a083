namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Missiles;

/// <summary>Missiles that look for blocks themselves.</summary>
sealed class PowerUpMissileFeature : Feature
{
    public PowerUpMissileFeature(Contexts contexts) =>
        Add(new AtStart(static () => PowerupService.Add(new MissileTool())));
}
