namespace Tormel.Game.Builder.Saving;

/// <summary>A board as it was left: what stands on it and what is still closed. Its ground is never saved.</summary>
public sealed record SavedBoardMapData
{
    public List<SavedBoardObjectData> BoardObjects { get; init; } = [];
    public List<SavedLockedAreaData> LockedAreas { get; init; } = [];
    public List<SavedVineAreaData> VineAreas { get; init; } = [];
    public List<CrateExpirationTime> IapCrates { get; init; } = [];
    public List<CrateExpirationTime> RvCrates { get; init; } = [];
}

/// <param name="Loot">What it gave and will give, in order; null for things that give nothing.</param>
/// <param name="LootIndex">The next of these.</param>
public sealed record SavedBoardObjectData(
    string ObjectId,
    Vector2Int Position,
    int StackSize,
    int LootIndex,
    string[]? Loot
);

public sealed record SavedLockedAreaData(
    int UnlockLevel,
    Vector2Int Position,
    Vector2Int Size,
    string ObjectId
);

public sealed record SavedVineAreaData(
    string AssetPath,
    Vector2Int Position,
    int HitPoint,
    int CurrentHitPoint
);

/// <summary>When the crate on a cell goes, in seconds since 1970.</summary>
public sealed record CrateExpirationTime(Vector2Int Position, long Value);

public sealed record SavedPlayerData(int Level, int Xp);

public sealed record IdleSaveData
{
    public List<IdleObjectSaveData> IdleObjects { get; init; } = [];
}

/// <param name="LastCollected">Seconds since 1970.</param>
public sealed record IdleObjectSaveData(
    Vector2Int Position,
    long LastCollected,
    int Level,
    int WorkerLevel
);

public sealed record WaterPlatformsSaveData
{
    public List<WaterPlatformSaveData> Platforms { get; init; } = [];
}

public sealed record WaterPlatformSaveData(Vector2Int Position, string Platform);
