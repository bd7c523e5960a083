namespace Tormel.Game.Builder.Trader;

public sealed record SavedTraderData(Vector2Int Position, List<SavedTradeData> Trades);
