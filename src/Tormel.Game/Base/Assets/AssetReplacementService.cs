namespace Tormel.Game.Base.Assets;

/// <summary>Puts the collections in use together to one list of stand-ins.</summary>
public static class AssetReplacementService
{
    /// <summary>The first collection that names an asset counts.</summary>
    public static Dictionary<string, string> LoadActive(IAssetReplacementMainConfig config)
    {
        var active = new Dictionary<string, string>();
        if (config.ActiveAssetReplacements == "")
            return active;
        foreach (var name in Parse(config.ActiveAssetReplacements))
        {
            if (!config.AssetReplacementConfigs.TryGetValue(name, out var collection))
            {
                Log.Error(
                    $"AssetReplacement: Could not find replacement asset collection for key {name}"
                );
                continue;
            }
            foreach (var (asset, standIn) in collection.Replacements)
                if (!active.TryAdd(asset, standIn))
                    Log.Error(
                        $"AssetReplacement: Duplicate replacement assets tried to be loaded ({name}, {asset})"
                    );
        }
        return active;
    }

    /// <summary>" Xmas , EASTER" names "xmas" and "easter".</summary>
    static string[] Parse(string names) =>
        string.Concat(names.ToLowerInvariant().Where(letter => !char.IsWhiteSpace(letter)))
            .Split(',');
}
