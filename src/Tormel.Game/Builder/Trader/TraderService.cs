using System.Globalization;
using Tormel.Game.Builder.Board;

namespace Tormel.Game.Builder.Trader;

public static class TraderService
{
    public const string ObjectId = "trader";

    /// <summary>Under which his list is saved.</summary>
    public static string KeyOf(BoardMapData board, Vector2Int position) =>
        string.Create(
            CultureInfo.InvariantCulture,
            $"{board.SaveKey}.Trader.{position.X * 1000 + position.Y}"
        );

    public static bool IsFinished(this SavedTraderData trader) =>
        trader.Trades.TrueForAll(static trade => trade.Progress >= trade.Amount);
}
