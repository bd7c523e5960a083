namespace Tormel.Game.Builder.Trader;

/// <summary>Experience and event points that a thing of a level brings in a trade.</summary>
public sealed record TradeItemLevelConfig(int Level, int XpReward, int PtReward);
