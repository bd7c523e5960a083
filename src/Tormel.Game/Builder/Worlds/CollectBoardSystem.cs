/*
 * Registers an opener that leads from a board whose order is collected to the map of its world.
 * IsWayOpen decides from the order's status, the lock of the next board and the saved EndSeen;
 * ShowMap then clears selection and input, requests the camp object and opens the map after the
 * applause. WorldCompletedPopup writes EndSeen, which keeps the end of a world from coming up
 * again.
 */
using Tormel.Game.Builder.Analytics;
using Tormel.Game.Builder.Board;
using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Input;
using Tormel.Game.Builder.Links;
using Tormel.Game.Builder.Orders;

namespace Tormel.Game.Builder.Worlds;

/// <summary>The wonder has everything it asked for: the map shows the way on.</summary>
sealed class CollectBoardSystem(Contexts contexts) : IInitializeSystem
{
    const int OpenerOrder = 40;

    /// <summary>Seconds of applause before the map opens.</summary>
    const double Applause = 1.35;

    readonly BrisquellContext builder = contexts.brisquell;

    WorldData World => Configs.BrisquellWorld.Worlds[builder.selectedWorld.Value];

    int Index => World.GetBoardIndex(builder.loadedBoard.Value.SaveKey);

    public void Initialize() => BoardOpeners.Add(OpenerOrder, IsWayOpen, ShowMap);

    /// <summary>The next board hasn't been seen yet. At the end of a world the player is told once, and may stay.</summary>
    bool IsWayOpen()
    {
        if (
            builder.loadedBoard.Type != BoardType.World
            || BeaconOrderService.GetBeaconOrderForCurrentBoard(builder)
                is not { beaconOrder.Status: OrderStatus.Collected }
        )
            return false;
        // With three boards, index 2 is the last and needs a following world that hasn't been
        // announced; index 1 only needs board 2 to be locked still.
        return World.IsLastBoard(Index)
            ? WorldUnlocks.IsDone(contexts)
                && WorldFeature.EndSeen.Value != builder.selectedWorld.Value
            : !World.Sequence[Index + 1].IsBoardUnlocked();
    }

    void ShowMap()
    {
        var isWorldComplete = World.IsLastBoard(Index);
        var next = isWorldComplete ? Index : Index + 1;
        if (isWorldComplete)
            Tracking.Instance.TrackBoardComplete(BoardService.BoardsBefore(contexts) + next);
        else
            Tracking.Instance.TrackWorldComplete(builder.selectedWorld.Value);
        builder.Deselect();
        contexts.input.ReplaceBrisquellInputState(InputState.None);
        builder
            .CreateEntity()
            .AddBrisquellRequestCampObjectUnlock(builder.loadedBoard.Value.CampLevelSaveKey);
        UncoverBeaconSystem.CelebrateThen(contexts, Applause, () =>
        {
            // The map's Build reads both: the index hides the back button, the offer brings up the
            // next world after a second.
            var map = builder.Open<WorldMainScreenView>();
            map.AddDiscoveredBoardIndex(next);
            map.isPrestigeOffer = isWorldComplete;
        });
    }
}
