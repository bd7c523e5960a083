using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The wonder has everything it asked for: the map shows the way on.</summary>
sealed class CollectBoardSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.BeaconOrder.AddedOrRemoved(),
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (
            !builder.hasLoadedBoard
            || BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)
                is not { beaconOrder.Status: OrderStatus.Collected }
        )
            return;
        var worldIndex = builder.selectedWorld.Value;
        var world = Configs.BrisquellWorld.Worlds[worldIndex];
        var index = world.GetBoardIndex(builder.loadedBoard.Value.SaveKey);
        if (world.IsLastBoard(index))
        {
            // Who stays goes on playing here; the map leads to the next world.
            if (
                Configs.BrisquellWorld.IsLastWorld(worldIndex)
                || WorldFeature.EndSeen.Value == worldIndex
            )
                return;
            Tracking.Instance.TrackBoardComplete(BoardService.BoardsBefore(contexts) + index);
            ShowMap(index, isWorldComplete: true);
        }
        else if (!world.Sequence[index + 1].IsBoardUnlocked())
        {
            Tracking.Instance.TrackWorldComplete(worldIndex);
            ShowMap(index + 1, isWorldComplete: false);
        }
    }

    void ShowMap(int board, bool isWorldComplete)
    {
        var builder = contexts.brisquell;
        builder.Deselect();
        contexts.input.ReplaceBrisquellInputState(InputState.None);
        builder
            .CreateEntity()
            .AddBrisquellRequestCampObjectUnlock(builder.loadedBoard.Value.CampLevelSaveKey);
        var visit = BrisquellService.Instance.Scope;
        visit.After(0.5, () => UncoverBeaconSystem.Celebrate(contexts), slot: "wonder");
        visit.After(
            1.5,
            () =>
            {
                var map = builder.Open<WorldMainScreenView>();
                map.AddDiscoveredBoardIndex(board);
                map.isPrestigeOffer = isWorldComplete;
            },
            slot: "map"
        );
    }
}
