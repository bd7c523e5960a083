namespace Tormel.Game.SpecialBlocks.GoldenBlocks;

/// <summary>Now and then a block turns to gold.</summary>
sealed class GoldenBlockFeature : Feature
{
    public GoldenBlockFeature(Contexts contexts) { }
}
