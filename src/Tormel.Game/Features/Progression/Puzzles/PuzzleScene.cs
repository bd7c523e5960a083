namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>What a finished picture shows: a sky, the ground and toys on it.</summary>
public sealed record PuzzleScene(Color Sky, Color Horizon, Color Ground, PuzzleToy[] Toys);

/// <param name="X">Its middle, from 0 on the left to 1.</param>
/// <param name="Y">From 0 at the bottom to 1.</param>
/// <param name="Size">1 is as large as the whole picture.</param>
public sealed record PuzzleToy(string Picture, float X, float Y, float Size);
