namespace Tormel.Game.Builder.Water;

/// <summary>Which tiles are water, and what can be built on them.</summary>
public sealed record WaterConfig(
    IReadOnlyList<string> WaterTiles,
    IReadOnlyList<TilePlatformLinkConfig> TilePlatformLinks,
    IReadOnlyList<PlatformConfig> PlatformConfigs
)
{
    public PlatformConfig? Find(string? platformId) =>
        PlatformConfigs.FirstOrDefault(platform => platform.Id == platformId);
}

/// <summary>A tile of water that offers a platform from the start.</summary>
public sealed record TilePlatformLinkConfig(string TileId, string PlatformId);

/// <param name="Asset">Without effect: the ground draws platforms itself.</param>
/// <param name="BuildableAsset">Without effect: an offer shows its price only.</param>
public sealed record PlatformConfig(
    string Id,
    PlatformType Type,
    string Asset,
    string BuildableAsset
);
