namespace Tormel.Game.Builder.Evolution;

/// <summary>A full stack of one object becomes another.</summary>
public sealed record MergeConfig(
    string SourceId,
    int StackAmount,
    string EvolutionId,
    int? DupeCost = null
);
