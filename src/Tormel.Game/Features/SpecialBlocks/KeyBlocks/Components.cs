/// <summary>Opens the lock at a cell, and the locked cells around it.</summary>
[Unique]
[BlockRole(IsInvulnerable = true)]
public sealed class KeyBlockComponent : IComponent
{
    public Vector3Int LockPosition;
    public Vector3Int[] LockedPositions;
}

/// <summary>Where the key flies to open the lock.</summary>
public sealed class UnlockDirectionComponent : IComponent
{
    public Vector3 Value;
}
