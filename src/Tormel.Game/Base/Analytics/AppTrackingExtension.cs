/*
 * Gives ITracking two calls for start-up times, one for a step and one for the whole, which keep
 * the event and parameter names in one place.
 */
namespace Tormel.Game.Base.Analytics;

public static class AppTrackingExtension
{
    /// <param name="duration">Milliseconds.</param>
    public static void TrackLoadingStep(this ITracking tracking, string stepName, long duration) =>
        tracking.Track("loading_step", ("step_name", stepName), ("step_duration_msec", duration));

    /// <param name="duration">Milliseconds of the whole start-up.</param>
    public static void TrackLoadingEnd(this ITracking tracking, long duration) =>
        tracking.Track("loading_end", ("duration_msec", duration));
}
