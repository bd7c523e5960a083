using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Workers;

public static class PermanentWorkerService
{
    /// <summary>He waits beside the board and begins to work at once. With the board he is gone, and comes with the next.</summary>
    public static void CreatePermanentWorker(Contexts contexts)
    {
        var config = Configs.BrisquellOffer;
        if (
            !contexts.brisquell.hasLoadedBoard
            || contexts.brisquell.GetGroup(BrisquellMatcher.PermanentWorker).Count > 0
        )
            return;
        var home = contexts.brisquell.CreateEntity();
        home.AddBoardPosition(config.PermanentWorkerHomeLocation);
        home.AddBrisquellPosition3(GridService.GridToWorld(config.PermanentWorkerHomeLocation));
        home.isUnsavedObject = home.isPermanentWorker = true;
        WorkerService.Create(
            contexts,
            home,
            config.PermanentWorkerMoveSpeed,
            config.PermanentWorkerTickSpeed
        );
    }
}
