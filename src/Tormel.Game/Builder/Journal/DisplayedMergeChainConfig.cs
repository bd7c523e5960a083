namespace Tormel.Game.Builder.Journal;

/// <summary>A row of the journal: objects from the first to the grandest.</summary>
public sealed record DisplayedMergeChainConfig(
    string DisplayName,
    string Type,
    IReadOnlyList<string> ObjectIds
);
