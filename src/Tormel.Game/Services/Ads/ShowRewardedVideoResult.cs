namespace Tormel.Game.Services.Ads;

/// <param name="Success">Something was shown.</param>
/// <param name="Rewarded">The player stayed to the end.</param>
public readonly record struct ShowRewardedVideoResult(bool Success, bool Rewarded);
