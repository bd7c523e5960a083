using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Objects;

[Brisquell, Unique]
public sealed class SelectedWorldComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique]
public sealed class SelectedBoardComponent : IComponent
{
    public string Value;
    public BoardType Type;
}

[Brisquell, Unique, Event(Any)]
public sealed class LoadedBoardComponent : IComponent
{
    public BoardMapData Value;
    public BoardType Type;
}

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 20)]
public sealed class RequestBoardLoadComponent : IComponent;

[Brisquell, Event(Any), Cleanup(DestroyEntity, Order = 17)]
public sealed class RequestBoardLoadingAnimationComponent : IComponent;

/// <summary>The cell that an object stands on.</summary>
[Brisquell, Event(Any), Event(Self)]
public sealed class BoardPositionComponent : IComponent
{
    [PrimaryEntityIndex]
    public Vector2Int Value;
}

[Brisquell]
public sealed class TilePositionComponent : IComponent
{
    [PrimaryEntityIndex]
    public Vector2Int Value;
}

[Brisquell]
public sealed class TileComponent : IComponent
{
    public string Value;
}

/// <summary>How high the tile is raised.</summary>
[Brisquell]
public sealed class ElevatedComponent : IComponent
{
    public int Level;
    public float Offset;
}

/// <summary>What stands in the board's files, by id.</summary>
[Brisquell, Unique]
public sealed class ConfigMapComponent : IComponent
{
    public Dictionary<string, BoardObjectConfig> BoardObjectConfigs;
    public Dictionary<string, TileObjectConfig> TileObjectConfigs;
    public Dictionary<string, ResourceNodeObjectConfig> ResourceNodeObjectConfigs;
    public Dictionary<string, MergeConfig> MergeConfigs;
    public Dictionary<string, ResourceNodeLootObjectConfig> ResourceNodeObjectLootConfigs;
    public HashSet<string> TypesThatDoNotSpawnIapCrates;
    public HashSet<string> ObjectsThatAppearInJournal;
    public Dictionary<int, EvolutionRewardConfig> EvolutionRewards;
}

/// <summary>The entity on each cell, for finding what was touched.</summary>
[Brisquell, Unique]
public sealed class InputMapComponent : IComponent
{
    public List<int> Value;
}

/// <summary>Closed until the player reaches a level.</summary>
[Brisquell]
public sealed class LockedAreaComponent : IComponent
{
    public int Level;
    public RectInt Value;
}

/// <summary>Cells that are closed.</summary>
[Brisquell, Unique]
public sealed class LockedAreaMapComponent : IComponent
{
    public HashSet<Vector2Int> Value;
}

[Brisquell, Event(Self)]
public sealed class LockedAreaLevelDisplayedComponent : IComponent;

/// <summary>Hidden in a closed part of the board.</summary>
[Brisquell, Event(Self), Event(Self, Removed)]
public sealed class ObscuredComponent : IComponent;

/// <summary>What stands there until the area opens.</summary>
[Brisquell]
public sealed class ObscuredAssetComponent : IComponent
{
    public string Value;
    public Vector2Int Position;
}
