namespace Tormel.Game.Base.Ads;

/// <summary>How many breaks a player has seen, by steps. Saved by number.</summary>
public enum InterstitialTier
{
    NotAffected = 0,
    Affected = 1,
    Top30PercentInterstitial = 2,
    Top20PercentInterstitial = 3,
    Top10PercentInterstitial = 4,
}
