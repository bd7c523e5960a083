namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>What the last letter did to the word.</summary>
public enum LetterBlockStatus
{
    WordStart,
    CorrectInput,
    IncorrectInput,
    WordFinished,
}
