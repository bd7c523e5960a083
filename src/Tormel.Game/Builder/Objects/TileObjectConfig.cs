namespace Tormel.Game.Builder.Objects;

/// <param name="Type">Without effect: the ground is drawn from the ids.</param>
/// <param name="AssetPath">Without effect: the ground is drawn from the ids.</param>
public sealed record TileObjectConfig(string Id, string Type, string AssetPath);
