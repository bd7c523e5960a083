namespace Tormel.Game.Builder.Objects;

public sealed record TileObjectConfig(string Id, string Type, string AssetPath);
