using Tormel.Game.Base.Developer;
using Tormel.Game.Base.Notifications;

namespace Tormel.Game.Main.Developer;

public sealed class NotificationsCheats : ICorvaneDebugOption
{
    public void ScheduleNotification() => Schedule("test_notification", 5);

    internal static void Schedule(string trackingId, double seconds)
    {
        var service = NotificationService.Instance;
        var notification = service.CreateNotification(trackingId);
        notification.Title = "Title";
        notification.Subtitle = "Subtitle";
        notification.Body = "Body";
        notification.DeliveryTime = Host.Current.Clock.UtcNow.AddSeconds(seconds);
        service.ScheduleNotification(notification);
    }
}
