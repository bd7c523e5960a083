namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>The kind of the block in a cell.</summary>
public sealed record MatchBlockPositionData(Vector3Int BlockPosition, int TypeId);
