namespace Tormel.Game.Features.Progression.Puzzles;

public sealed record PuzzleData
{
    /// <summary>Key of its name in the texts.</summary>
    public string Name { get; init; } = "";

    /// <summary>How the picture is cut.</summary>
    public int PatternId { get; init; }
    public required PuzzleScene Scene { get; init; }
}
