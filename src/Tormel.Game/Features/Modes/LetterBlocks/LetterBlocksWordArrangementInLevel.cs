namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>The words that a level of the letter mode asks for.</summary>
public sealed record LetterBlocksWordArrangementInLevel(WordConfiguration[] Words)
{
    public int NumberOfCharacters =>
        Words.Sum(word => word.NumberOfCharactersInTheWord * word.Count);
}
