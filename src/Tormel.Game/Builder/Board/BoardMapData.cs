using Tormel.Game.Builder.Crates;
using Tormel.Game.Builder.Idle;
using Tormel.Game.Builder.Orders;
using Tormel.Game.Builder.Trader;
using Tormel.Game.Builder.Upgrades;
using Tormel.Game.Builder.Vines;
using Tormel.Game.Builder.Water;

namespace Tormel.Game.Builder.Board;

/// <summary>A board as it is before anybody has played on it.</summary>
public sealed partial record BoardMapData
{
    /// <summary>Names the board in saved keys.</summary>
    public required string SaveKey { get; init; }

    /// <summary>The key that the board had before.</summary>
    public string FallbackSaveKey { get; init; } = "";
    public required int Width { get; init; }
    public required int Height { get; init; }

    /// <summary>Without effect: a board has the colours of its ground.</summary>
    public Color Color { get; init; }

    public IReadOnlyList<PlacedObject> BoardObjects { get; init; } = [];

    /// <summary>Rows of tiles from the top to the bottom: the first letter of each tile, a point for none.</summary>
    public IReadOnlyList<string> Ground { get; init; } = [];
    public IReadOnlyList<LockedAreaData> LockedAreas { get; init; } = [];
    public IReadOnlyList<VineAreaData> VineAreas { get; init; } = [];
    public IReadOnlyList<PlatformData> Platforms { get; init; } = [];
    public QuestData? Quest { get; init; }
    public SpawnCrateConfig? CrateSpawns { get; init; }
    public IdleBoardConfig Idle { get; init; } = new();
    public IReadOnlyList<TemporaryUpgradeConfig> Boosts { get; init; } = [];

    /// <summary>Raised tiles, by the kind of their plinth.</summary>
    public IReadOnlyList<PlacedObject> ElevatedTiles { get; init; } = [];
    public IReadOnlyList<TraderData> Traders { get; init; } = [];
}
