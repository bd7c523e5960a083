namespace Tormel.Game.Builder.Board;

/// <summary>A part of a board that opens at a player level.</summary>
public sealed record LockedAreaData(
    string ObjectId,
    int UnlockLevel,
    Vector2Int Position,
    Vector2Int Size
);
