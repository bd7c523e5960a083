namespace Tormel.Game.Features.SpecialBlocks.KeyBlocks;

/// <summary>The cells of the key, of the lock, and of its neighbours that the lock holds.</summary>
public sealed record KeyLockPositionData(
    Vector3Int KeyPosition,
    Vector3Int LockPosition,
    Vector3Int[] LockedPositions
);
