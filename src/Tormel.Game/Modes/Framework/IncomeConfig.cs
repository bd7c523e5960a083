namespace Tormel.Game.Modes.Framework;

/// <summary>Coins for each level of a mode.</summary>
public sealed record IncomeConfig(int BaseIncomePerLevel) : IGameModeModuleConfig;
