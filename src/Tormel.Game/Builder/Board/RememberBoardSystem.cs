namespace Tormel.Game.Builder.Board;

/// <summary>Remembers the world's board that is played; the board of an event is only a visit.</summary>
sealed class RememberBoardSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    public static readonly Saved<string> BoardKey = new("BoardIndex", "");

    protected override void Trigger()
    {
        if (contexts.brisquell is not { hasLoadedBoard: true, loadedBoard.Type: BoardType.World })
            return;
        var key = contexts.brisquell.loadedBoard.Value.SaveKey;
        BoardKey.Value = key;
        BoardService.LastBoardIndex.Value = Configs
            .BrisquellWorld.GetWorld(contexts.brisquell.selectedWorld.Value)!
            .GetBoardIndex(key);
    }
}
