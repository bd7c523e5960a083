namespace Tormel.Game.Base.Ads;

/// <summary>Boards with adverts beside the pile, where the window is wide enough for them.</summary>
[Config("AnzuAds")]
public interface IAnzuAdsConfig
{
    [Remote]
    bool AnzuAdsEnabled { get; }

    /// <summary>First level with them, counted from 1.</summary>
    [Remote]
    int AnzuAdsMinLevel { get; }
    AnzuAdsLevelPlacements LevelPlacements { get; }
}

/// <summary>Where a board stands: points from 0 to 1 over the column, from the bottom left.</summary>
/// <param name="LevelStartAdSpawnDelay">Seconds after the start of a level.</param>
/// <param name="ExpectedCameraDistance">At this distance a board has its own size; further away it is larger.</param>
/// <param name="ParentToCamera">It stays where it is on the screen when the player turns the pile.</param>
/// <param name="AutoAlternateChannels">A lying board gives way to an upright one, and so on.</param>
/// <param name="HorizontalRatioPerc">The lying one's share of the time, from 0 to 1.</param>
/// <param name="AlternateInterval">Seconds of both together, halved.</param>
public sealed record AnzuAdsLevelPlacements(
    float LevelStartAdSpawnDelay,
    float ExpectedCameraDistance,
    bool ParentToCamera,
    bool AutoAlternateChannels,
    float HorizontalRatioPerc,
    float AlternateInterval,
    Vector2 LandscapeViewport,
    Vector2 PortraitViewport,
    Vector2 LandscapeViewportWithDailyRace,
    Vector2 PortraitViewportWithDailyRace
);
