using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Trader;

/// <summary>Who has got everything doesn't come back.</summary>
sealed class TraderLoadSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.LoadedBoard.Added()
    )
{
    protected override void Trigger()
    {
        if (!contexts.brisquell.hasLoadedBoard)
            return;
        var board = contexts.brisquell.loadedBoard.Value;
        foreach (var (position, wishes) in board.Traders)
        {
            var trader =
                SafeJson.Read<SavedTraderData>(TraderService.KeyOf(board, position), out var saved)
                && saved.Trades != null
                    ? saved
                    : new(
                        position,
                        [
                            .. wishes.Select(static wish => new SavedTradeData(
                                wish.ObjectId,
                                wish.Amount,
                                0
                            )),
                        ]
                    );
            if (!trader.IsFinished())
                Create(position, trader);
        }
    }

    void Create(Vector2Int position, SavedTraderData trader)
    {
        var builder = contexts.brisquell;
        // A thing that was saved on his place makes room.
        if (
            builder.GetEntityWithBoardPosition(position) is { } thing
            && GridService.TryGetNearestEmptyGridPosition(
                builder,
                position,
                Vector2Int.One,
                out var free
            )
        )
        {
            thing.ReplaceBoardPositionWithMap(builder, free);
            thing.ReplaceBrisquellPosition3(GridService.GridToWorldWithElevation(builder, free));
        }
        if (
            BoardGenerator.CreateBoardObject(contexts, TraderService.ObjectId, position)
            is not { } entity
        )
            return;
        entity.isUnsavedObject = true;
        entity.isObscured = GridService.IsBoardPositionLocked(builder, position);
        entity.AddTraderRequest(trader);
    }
}
