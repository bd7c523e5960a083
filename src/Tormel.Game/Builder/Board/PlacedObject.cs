namespace Tormel.Game.Builder.Board;

/// <summary>Something on a cell of a board.</summary>
public sealed record PlacedObject(string ObjectId, Vector2Int Position);
