namespace Tormel.Game.Builder.Trader;

/// <summary>One thing that a trader asks for, and how many of it he has.</summary>
public sealed record SavedTradeData(string ObjectId, int Amount, int Progress);
