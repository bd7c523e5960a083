namespace Tormel.Game.Builder.Idle;

/// <summary>Seconds between payouts, and coins as whole numbers of any length.</summary>
public sealed record IdleObjectLevelConfig(int Interval, string Reward, string Cost, bool Star);
