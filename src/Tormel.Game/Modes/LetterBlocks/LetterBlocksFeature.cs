namespace Tormel.Game.Modes.LetterBlocks;

/// <summary>Letters on the blocks, and a word to spell.</summary>
sealed class LetterBlocksFeature : Feature
{
    public LetterBlocksFeature(Contexts contexts) { }
}
