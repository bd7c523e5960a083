namespace Tormel.Game.SpecialBlocks.PowerUps.Highlight;

/// <summary>For a while all blocks shine that can leave.</summary>
sealed class PowerUpHighlightFeature : Feature
{
    public PowerUpHighlightFeature(Contexts contexts) { }
}
