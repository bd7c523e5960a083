namespace Tormel.Game.Base.Splash;

/// <summary>Why the splash screen makes room for something else.</summary>
public enum SplashScreenBlockerReason
{
    Gdpr,
    ConsentAlert,
    ForceUpdate,
    NoInternet,
    BlockedRegionAccess,
    TosNotification,
}
