namespace Tormel.Game.Base.Ads;

/// <summary>Whether an advert was shown to its end.</summary>
public readonly record struct AdInterstitialResult(bool Success);
