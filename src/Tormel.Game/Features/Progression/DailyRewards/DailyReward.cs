namespace Tormel.Game.Features.Progression.DailyRewards;

/// <summary>What a day brings. With a skin, the coins are for players who have them all.</summary>
public sealed record DailyReward(int Coins, bool Skin = false);
