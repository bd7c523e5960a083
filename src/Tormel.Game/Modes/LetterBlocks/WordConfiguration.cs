namespace Tormel.Game.Modes.LetterBlocks;

/// <summary>So many words of one length.</summary>
public sealed record WordConfiguration(int NumberOfCharactersInTheWord, int Count);
