using Tormel.Game.Base.Assets;

/// <summary>Where every feature finds its assets.</summary>
[Config, Unique]
public sealed class AddressableAssetsCatalogComponent : IComponent
{
    public AddressedAssetsCatalogCollection Value;
}

[App, Unique]
public sealed class AddressablesServiceComponent : IComponent
{
    public AddressedAssetsService Value;
}

/// <summary>Which assets stand in for others.</summary>
[Config, Unique]
public sealed class AssetReplacementMainConfigComponent : IComponent
{
    public IAssetReplacementMainConfig value;
}
