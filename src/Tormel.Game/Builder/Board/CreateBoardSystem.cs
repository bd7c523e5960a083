using Tormel.Game.Builder.Entry;
using Tormel.Game.Builder.Saving;

namespace Tormel.Game.Builder.Board;

/// <summary>Puts the selected board in the place of the loaded one.</summary>
sealed class CreateBoardSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestBoardLoad.Added()
    ),
        IInitializeSystem
{
    public void Initialize() => BoardObjectService.RefreshConfigMap(contexts);

    protected override void Trigger()
    {
        var builder = contexts.brisquell;
        if (!builder.hasLoadedBoard)
        {
            Load();
            return;
        }
        BrisquellService.Instance.Save();
        BoardGenerator.DestroyCurrentBoard(contexts);
        builder.RemoveLoadedBoard();
        // The old things end with this frame. Of several requests the last one counts.
        BrisquellService.Instance.Scope.After(0, Load, slot: "load");
    }

    void Load()
    {
        var builder = contexts.brisquell;
        if (builder.hasLoadedBoard)
            return;
        var board = Find() ?? FallBack();
        builder.SetLoadedBoard(board, builder.selectedBoard.Type);
        BoardObjectService.RefreshInputMap(contexts, board);
        if (SafeJson.Read<SavedBoardMapData>(board.SaveKey, out var saved))
            BoardGenerator.CreateBoardFromSave(contexts, saved, board);
        else
            BoardGenerator.CreateBoard(contexts, board);
    }

    BoardMapData? Find()
    {
        var selected = contexts.brisquell.selectedBoard;
        var boards =
            selected.Type == BoardType.World
                ? Configs.BrisquellWorld.GetWorld(contexts.brisquell.selectedWorld.Value)!.Sequence
                : Configs
                    .BrisquellEvents.TimedEvents.SelectMany(static row => row.Events)
                    .Select(static timedEvent => timedEvent.Board);
        return boards.FirstOrDefault(board => board.SaveKey == selected.Value);
    }

    /// <summary>An event can end while the clouds drift across: then the player is back on the way through the world.</summary>
    BoardMapData FallBack()
    {
        var board = BoardService.GetLatestBoardMapData(contexts);
        contexts.brisquell.ReplaceSelectedBoard(board.SaveKey, BoardType.World);
        return board;
    }
}
