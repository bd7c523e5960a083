using Tormel.Game.Builder.Elevation;
using Tormel.Game.Builder.Evolution;
using Tormel.Game.Builder.Idle;
using Tormel.Game.Builder.Journal;
using Tormel.Game.Builder.Water;

namespace Tormel.Game.Builder.Objects;

/// <summary>Everything that can stand on a board, and what becomes of it.</summary>
[Config("BrisquellBoardObject")]
public interface IBrisquellBoardObjectConfig
{
    /// <summary>
    /// Full stacks of houses become grander houses too. The wonders ask for such houses: without them no board has an end,
    /// unless its wonder asks for something else.
    /// </summary>
    [Remote]
    bool HouseMergingEnabled { get; }

    /// <summary>Things that go together. Each is also a page of the journal.</summary>
    IReadOnlyList<ThingFamily> Families { get; }

    /// <summary>Wonders, crates and whatever else goes together with nothing.</summary>
    IReadOnlyList<BoardObjectConfig> OtherObjects { get; }
    IReadOnlyList<TileObjectConfig> TileObjects { get; }

    /// <summary>Objects that give things when tapped.</summary>
    IReadOnlyList<ResourceNodeObjectConfig> ResourceNodes { get; }

    /// <summary>One for each level that a full stack can lead to.</summary>
    IReadOnlyList<EvolutionRewardConfig> Evolutions { get; }

    /// <summary>Known from the start.</summary>
    string[] PreDiscoveredObjects { get; }

    /// <summary>Kinds of raised tiles.</summary>
    IReadOnlyList<ElevatedTileConfig> ElevationConfigs { get; }

    /// <summary>Buildings that earn coins.</summary>
    IReadOnlyList<IdleObjectConfig> IdleObjects { get; }
    WaterConfig Water { get; }

    IReadOnlyList<BoardObjectConfig> BoardObjects =>
        [.. Families.SelectMany(family => family.Objects(Evolutions)), .. OtherObjects];

    /// <summary>Two sets of rules: without merging of houses, and with it.</summary>
    IReadOnlyList<MergeConfigs> MergeConfigsList =>
        [
            new([
                .. Families
                    .Where(static family => !family.AreHouses)
                    .SelectMany(family => family.Merges(Evolutions)),
            ]),
            new([.. Families.SelectMany(family => family.Merges(Evolutions))]),
        ];

    /// <summary>The pages of the journal.</summary>
    IReadOnlyList<DisplayedMergeChainConfig> DisplayedMergeChains =>
        [.. Families.Select(family => family.Page(OtherObjects))];

    MergeConfigs MergeConfig() => MergeConfigsList[HouseMergingEnabled ? 1 : 0];
}
