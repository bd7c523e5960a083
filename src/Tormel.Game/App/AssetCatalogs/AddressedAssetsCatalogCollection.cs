namespace Tormel.Game.App.AssetCatalogs;

/// <summary>The assets of every feature, by the feature's name and their own.</summary>
public sealed class AddressedAssetsCatalogCollection;
