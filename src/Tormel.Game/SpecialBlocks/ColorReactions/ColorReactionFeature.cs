namespace Tormel.Game.SpecialBlocks.ColorReactions;

/// <summary>Blocks of one colour that set each other off.</summary>
sealed class ColorReactionFeature : Feature
{
    public ColorReactionFeature(Contexts contexts) { }
}
