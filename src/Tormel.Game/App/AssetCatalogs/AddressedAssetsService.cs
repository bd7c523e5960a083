namespace Tormel.Game.App.AssetCatalogs;

/// <summary>Reports what goes wrong while assets are fetched.</summary>
public sealed class AddressedAssetsService;
