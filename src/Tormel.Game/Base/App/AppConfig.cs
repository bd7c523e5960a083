namespace Tormel.Game.Base.App;

[Config("App")]
public interface IAppConfig
{
    /// <summary>Seconds after the first start without a full-screen advert.</summary>
    [Remote("corvane_ads_first_interstitial_delay")]
    int FirstAdFreeSeconds { get; }

    /// <summary>Seconds between two full-screen adverts at least.</summary>
    [Remote("corvane_ads_interstitial_display_interval")]
    int AdFreeSeconds { get; set; }

    /// <summary>Chances for an advert that pass unused after a rewarded break.</summary>
    [Remote("AdFreeSkips")]
    int AdFreeSkips { get; set; }

    /// <summary>Frames a second that the window draws at most; 0 = as the display does.</summary>
    int TargetFrameRate { get; }

    /// <summary>Without effect: the game has no page on a social network.</summary>
    bool EnableInstagramButton { get; }

    /// <summary>What the wallet holds. A currency that is missing here can't be earned or spent.</summary>
    IReadOnlyList<string> CurrencyIds { get; }

    /// <summary>Saved keys that got another name, oldest step first.</summary>
    IReadOnlyList<PrefsToPrefsMigration> LocalMigrations { get; }

    /// <summary>Without effect: no web page opens the game.</summary>
    string[] AssociatedDomains { get; }

    /// <summary>Development builds use remote values too.</summary>
    bool UseRemoteConfig { get; }

    /// <summary>Older versions must be updated before playing; empty = none.</summary>
    [Remote("MinimumAppVersion")]
    string MinimumAppVersion { get; }

    /// <summary>Without effect: only who must update is told of a new version.</summary>
    [Remote("LatestAppVersion")]
    string LatestAppVersion { get; }

    /// <summary>Without effect, as the next ones: no log line leaves the machine.</summary>
    string LoggingHost { get; }
    int LoggingPort { get; }

    /// <summary>Without effect: nobody counts a player's first steps.</summary>
    int ConversionValueTimeWindow { get; }

    /// <summary>The address that knows in which country the player is; empty = the system's country counts.</summary>
    string RegionHost { get; }

    /// <summary>Web page where the game can be rated and updated; empty = there is none.</summary>
    string StorePage { get; }

    /// <summary>The address that is asked to find out whether the game is online.</summary>
    string ReachabilityHost { get; }
    bool UseReachability { get; }

    /// <summary>Seconds between two checks while online.</summary>
    float ReachabilityOnlineInterval { get; }

    /// <summary>Seconds between two checks while offline.</summary>
    float ReachabilityOfflineInterval { get; }
    bool ReachabilityShowOfflinePopup { get; }

    /// <summary>Whether a gamepad rumbles before the player has chosen.</summary>
    bool TapticFeedbackEnabledByDefault { get; }

    string AppId { get; set; }
}
