/*
 * Builds the average and spike events from the counter in the shared game context, which must be
 * set before either is called. Only the average empties it.
 */
using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Performance;

public static class PerformanceMonitoringTrackingExtensions
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>Tells the average since the last time, and begins anew.</summary>
    public static void TrackAverageFps(this ITracking tracking)
    {
        var info = Game.performanceMonitoringInfo.Value;
        var average = info.GetAverageFps();
        // Cleared after the average is taken: 120 frames in 2 s give 60, an empty counter gives 0.
        // The location stays.
        info.ClearAverageFps();
        tracking.Track(3, "average_fps", ("fps", average), ("location", info.CurrentLocation));
    }

    public static void TrackFrameSpike(this ITracking tracking, double milliseconds) =>
        tracking.Track(
            3,
            "frame_spike",
            ("duration_msec", milliseconds),
            ("screen_name", CurrentScreenName),
            ("location", Game.performanceMonitoringInfo.Value.CurrentLocation)
        );

    /// <summary>
    /// A top popup with the asset "Big Shop" gives "bigshop"; without a live one the name is empty.
    /// </summary>
    static string CurrentScreenName =>
        CorvaneService.Instance.AppPausedService.IsShowingAd ? "ad"
        : ModalService.Instance.GetTopModalEntity is { isDestroyed: false, hasAsset: true } top
            ? top.asset.Value.ToLowerInvariant().Replace(" ", "")
        : "";
}
