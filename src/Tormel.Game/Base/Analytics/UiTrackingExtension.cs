/*
 * Logs a button press as a gui_interaction event, through whichever tracker it is called on.
 */
namespace Tormel.Game.Base.Analytics;

public static class UiTrackingExtension
{
    public static void TrackButtonClicked(
        this ITracking tracking,
        string button,
        string? value = null
    )
    {
        // Only null leaves the value out; an empty text is still sent.
        if (value == null)
            tracking.Track("gui_interaction", ("gui_element", button));
        else
            tracking.Track("gui_interaction", ("gui_element", button), ("value", value));
    }
}
