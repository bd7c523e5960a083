namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>One puzzle: its pack and its place there.</summary>
public sealed record PuzzleIndexData(int PackId, int PuzzleIndex);
