namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Highlight;

/// <summary>Lets the blocks shine that can leave.</summary>
sealed class PowerUpHighlightFeature : Feature
{
    public PowerUpHighlightFeature(Contexts contexts) =>
        Add(new AtStart(static () => PowerupService.Add(new HighlightTool())));
}
