using Tormel.Engine;
using Tormel.Game;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Objects;
using Xunit;

namespace Tormel.Tests.Builder;

/// <summary>Mistakes in the builder's files that would only show while somebody plays.</summary>
public sealed class BuilderContentTests : IDisposable
{
    readonly Host host = GameHost.Start();

    public void Dispose() => host.Dispose();

    static IBrisquellBoardObjectConfig Objects => Configs.BrisquellBoardObject;

    static IEnumerable<BoardMapData> Boards =>
        Configs
            .BrisquellWorld.Worlds.SelectMany(world => world.Sequence)
            .Concat(
                Configs
                    .BrisquellEvents.TimedEvents.SelectMany(row => row.Events)
                    .Select(e => e.Board)
            );

    /// <summary>The boards of events have none.</summary>
    static IEnumerable<BoardMapData> BoardsWithWonder =>
        Boards.Where(board => board.Quest is { TargetId.Length: > 0 });

    [Fact]
    public void Everything_that_is_named_exists()
    {
        var rules = Objects.MergeConfigsList.SelectMany(set => set.Merges).ToArray();
        var loot = Configs.BrisquellLoot.Loot;
        string[] named =
        [
            .. rules.Select(rule => rule.SourceId),
            .. rules.Select(rule => rule.EvolutionId),
            .. Objects.ResourceNodes.Select(node => node.Id),
            .. Objects.DisplayedMergeChains.SelectMany(chain => chain.ObjectIds),
            .. Objects.PreDiscoveredObjects,
            .. Objects.IdleObjects.Select(building => building.ObjectId),
            .. Configs.BrisquellExperts.ExpertIds,
            Configs.BrisquellOfflineEarning.ReferenceObjectId,
            .. loot.SelectMany(l => l.GuaranteedLootObjects).Select(l => l.ContainedObjectId),
            .. loot.SelectMany(l => l.ChanceLootObjects)
                .Select(l => l.GuaranteedLoot.ContainedObjectId),
            .. Boards.SelectMany(board => board.BoardObjects).Select(o => o.ObjectId),
            .. BoardsWithWonder.SelectMany(board =>
                board.Quest!.Order.Append(board.Quest.TargetId)
            ),
            .. Boards
                .SelectMany(board => board.CrateSpawns!.SpawnChestOptions)
                .SelectMany(option => option.Weights)
                .Select(weight => weight.ObjectId),
        ];
        Assert.Empty(named.Except(Objects.BoardObjects.Select(o => o.Id)));
        Assert.Empty(
            Objects
                .ResourceNodes.Select(node => node.LootId)
                .Concat(Configs.BrisquellStore.ExpertShopOptions.Select(option => option.LootId))
                .Except(loot.Select(l => l.Id))
        );
        Assert.Empty(
            Objects
                .BoardObjects.Select(o => o.Level)
                .Except(Objects.Evolutions.Select(e => e.Level))
        );
    }

    [Fact]
    public void Every_board_can_be_played_to_its_end()
    {
        foreach (var board in Boards)
        {
            Assert.Equal(board.Height, board.Ground.Count);
            Assert.All(board.Ground, row => Assert.Equal(board.Width, row.Length));
            Assert.Empty(
                board.Ground.SelectMany(row => row).Except(Objects.TileObjects.Select(t => t.Id[0]))
            );
            // The first rows are open land.
            Assert.All(board.Ground.TakeLast(3), row => Assert.DoesNotContain('w', row));
            Assert.True(board.LockedAreas.Min(area => area.Position.Y) >= 2);
        }
        foreach (var board in BoardsWithWonder)
        {
            // The wonder waits under the last cloud: experience stops with it.
            var wonder = board.BoardObjects.Single(o => o.ObjectId == board.Quest!.TargetId);
            var last = board.LockedAreas.MaxBy(area => area.UnlockLevel)!;
            Assert.InRange(wonder.Position.Y, last.Position.Y, last.Position.Y + last.Size.Y - 1);
        }
        var highest = Configs.BrisquellWorld.Worlds.Max(world =>
            world.Sequence.SelectMany(board => board.LockedAreas).Max(area => area.UnlockLevel)
        );
        Assert.True(highest <= Configs.Brisquell.LevelXpThresholds.Count);
    }
}
