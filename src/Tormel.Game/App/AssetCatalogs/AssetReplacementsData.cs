namespace Tormel.Game.App.AssetCatalogs;

/// <summary>One collection of assets that stand in for others.</summary>
public sealed record AssetReplacementsData(
    IReadOnlyDictionary<string, string> ReplacementResources,
    IReadOnlyDictionary<AssetReference, AssetReference> ReplacementAssetReferences
);
