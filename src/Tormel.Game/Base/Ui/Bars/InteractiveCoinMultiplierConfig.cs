namespace Tormel.Game.Base.Ui.Bars;

/// <summary>A needle sweeps over a bar; where it is stopped, the coins of a win are multiplied.</summary>
[Config("InteractiveCoinMultiplier")]
public interface IInteractiveCoinMultiplierConfig
{
    /// <summary>After levels of the main track.</summary>
    [Remote]
    bool InteractiveCoinMultiplierNormalLevelEnabled { get; }

    /// <summary>After challenges.</summary>
    [Remote]
    bool InteractiveCoinMultiplierChallengeEnabled { get; }

    /// <summary>After challenges that were won before.</summary>
    [Remote]
    bool InteractiveCoinMultiplierChallengeAlreadyClaimedEnabled { get; }

    /// <summary>First level that offers it, counted from 1.</summary>
    [Remote]
    int InteractiveCoinMultiplierMinLevel { get; }

    /// <summary>The fields of the bar from left to right.</summary>
    [Remote]
    string InteractiveCoinMultiplierMultipliers { get; }

    /// <summary>Seconds in which the needle crosses the bar.</summary>
    [Remote]
    float InteractiveCoinMultiplierMoveCycleDuration { get; }

    /// <summary>For each step of the skin track, as JSON text.</summary>
    [Remote]
    string InteractiveCoinMultiplierEnabledOnMilestones { get; }

    /// <summary>Seconds until one can refuse.</summary>
    [Remote]
    float DelayToShowCancelButtonInSeconds { get; }

    /// <summary>Refusing may bring an advert.</summary>
    [Remote]
    bool ShowInterstitialOnMultiplierPopupClose { get; }

    /// <summary>A tap on a token collects them all.</summary>
    [Remote]
    bool TokenBlockCollectAllEnabled { get; }

    /// <summary>With fewer blocks left a tap always does.</summary>
    [Remote]
    int MinBlockCountLeftToCollectAllTokenBlocks { get; }
}
