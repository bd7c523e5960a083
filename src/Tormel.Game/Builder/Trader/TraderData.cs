namespace Tormel.Game.Builder.Trader;

/// <summary>A trader's place on a board and what he asks for.</summary>
public sealed record TraderData(Vector2Int Position, IReadOnlyList<TradeData> Trades);
