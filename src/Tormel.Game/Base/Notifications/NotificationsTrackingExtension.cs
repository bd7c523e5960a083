/*
 * Sends the permission as the text "True" or "False" with its event.
 */
namespace Tormel.Game.Base.Notifications;

public static class NotificationsTrackingExtension
{
    public static void TrackNotificationPermission(this ITracking tracking, bool granted) =>
        tracking.Track("notification_permission", ("granted", $"{granted}"));
}
