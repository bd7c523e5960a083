namespace Tormel.Game.Progression.Puzzles;

public sealed record PuzzleData
{
    public string Name { get; init; } = "";

    /// <summary>How the picture is cut.</summary>
    public int PatternId { get; init; }
    public AssetReference IconReference { get; init; } = AssetReference.None;

    /// <summary>The empty outline.</summary>
    public AssetReference PatternReference { get; init; } = AssetReference.None;
    public IReadOnlyList<AssetReference> PieceReferences { get; init; } = [];
}
