namespace Tormel.Game.Base.Assets;

/// <summary>Lets a season dress up the game: views and pictures that stand in for others.</summary>
[Config("AssetReplacementMain")]
public interface IAssetReplacementMainConfig
{
    /// <summary>Names of the collections in use, with commas between them.</summary>
    [Remote]
    string ActiveAssetReplacements { get; }

    /// <summary>The collections by name, in small letters.</summary>
    IReadOnlyDictionary<string, AssetReplacementsData> AssetReplacementConfigs { get; }
}
