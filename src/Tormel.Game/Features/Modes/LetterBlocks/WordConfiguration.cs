namespace Tormel.Game.Features.Modes.LetterBlocks;

/// <summary>So many words of one length.</summary>
public sealed record WordConfiguration(int NumberOfCharactersInTheWord, int Count);
