namespace Tormel.Game.Builder.Evolution;

/// <summary>A set of rules; what isn't named in it never becomes anything else.</summary>
public sealed record MergeConfigs(IReadOnlyList<MergeConfig> Merges);
