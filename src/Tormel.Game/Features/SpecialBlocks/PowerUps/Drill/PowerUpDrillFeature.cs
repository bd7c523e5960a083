namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Drill;

/// <summary>The drill that goes through a row of blocks.</summary>
sealed class PowerUpDrillFeature : Feature
{
    public PowerUpDrillFeature(Contexts contexts) =>
        Add(new AtStart(static () => PowerupService.Add(new DrillTool())));
}
