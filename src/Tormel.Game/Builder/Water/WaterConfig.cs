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

/// <param name="BuildableAsset">Its picture while it is on offer.</param>
public sealed record PlatformConfig(
    string Id,
    PlatformType Type,
    string Asset,
    string BuildableAsset
);
