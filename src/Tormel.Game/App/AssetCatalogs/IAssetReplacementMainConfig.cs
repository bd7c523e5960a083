namespace Tormel.Game.App.AssetCatalogs;

/// <summary>Says which assets stand in for others.</summary>
public interface IAssetReplacementMainConfig
{
    /// <summary>Names of the collections in use, with commas between them.</summary>
    string ActiveAssetReplacements { get; }
    IReadOnlyDictionary<string, AssetReplacementsData> AssetReplacementConfigs { get; }
}
