namespace Tormel.Game.Features.Progression.Puzzles;

public sealed record PuzzlePack
{
    /// <summary>Key of its name in the texts.</summary>
    public string Name { get; init; } = "";
    public int Id { get; init; }

    /// <summary>The skin for completing the pack.</summary>
    public string RewardSkinName { get; init; } = "";
    public IReadOnlyList<PuzzleData> Puzzles { get; init; } = [];
}
