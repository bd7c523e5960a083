namespace Tormel.Game.Builder.Ads;

/// <summary>Natural pauses, at which a phone would show an advert. Delays are in seconds.</summary>
public static class BrisquellAdService
{
    public static void ShowGridUnlockInterstitial(float delay) { }

    public static void ShowEvolutionInterstitial(float delay) { }

    public static void ShowLevelUpInterstitial(float delay) { }
}
