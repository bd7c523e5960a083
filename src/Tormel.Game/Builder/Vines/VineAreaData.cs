namespace Tormel.Game.Builder.Vines;

/// <summary>Vines on a cell, and how often they must be hit.</summary>
public sealed record VineAreaData(string AssetPath, Vector2Int Position, int HitPoint);
