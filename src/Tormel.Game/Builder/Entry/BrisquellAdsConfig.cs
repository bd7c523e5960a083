namespace Tormel.Game.Builder.Entry;

/// <summary>When the builder may show an advert. A desktop has none.</summary>
[Config("BrisquellAds")]
public interface IBrisquellAdsConfig
{
    /// <summary>First level with them.</summary>
    int AdUnlockLevel { get; }

    /// <summary>Seconds without another one, early in a session.</summary>
    int InitialAdFreeSeconds { get; }

    /// <summary>Seconds from its start that count as early.</summary>
    int InitialAdFreeSecondsDuration { get; }

    /// <summary>Seconds without another one, later on.</summary>
    int AdFreeSeconds { get; }

    /// <summary>Seconds from what happened to the advert, by what it was.</summary>
    float AdDelayGridUnlock { get; }
    float AdDelayCrateDepletion { get; }
    float AdDelayLevelUp { get; }
    float AdDelayEvolution { get; }

    /// <summary>Without effect: no advert comes by itself.</summary>
    float PreInterstitialPopupSilence { get; }

    /// <summary>Emptied crates that bring one.</summary>
    int AdCrateDepletionThreshold { get; }
}
