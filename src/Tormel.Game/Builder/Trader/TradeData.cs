namespace Tormel.Game.Builder.Trader;

public sealed record TradeData(string ObjectId, int Amount);
