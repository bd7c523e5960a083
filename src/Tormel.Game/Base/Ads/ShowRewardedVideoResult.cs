namespace Tormel.Game.Base.Ads;

/// <param name="Success">Something was shown.</param>
/// <param name="Rewarded">The player stayed to the end.</param>
/// <param name="Revenue">What it has brought, in US dollars.</param>
public readonly record struct ShowRewardedVideoResult(
    bool Success,
    bool Rewarded,
    double Revenue = 0
);
