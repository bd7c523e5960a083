/*
 * Sends a screen view to tracking, with an empty class when there is no game.
 */
namespace Tormel.Game.Base.Ui.Modals;

public static class ModalTrackingExtension
{
    public static void TrackScreen(this Tracking tracking, string? game, string screen) =>
        tracking.Track("screen_view", ("screen_name", screen), ("screen_class", game ?? ""));
}
