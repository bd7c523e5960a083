namespace Tormel.Game.Base.Assets;

/// <summary>One collection of assets that stand in for others: the usual name, then the other.</summary>
public sealed record AssetReplacementsData(IReadOnlyDictionary<string, string> Replacements);
