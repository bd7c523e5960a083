using Tormel.Game.Base.Loading;

namespace Tormel.Game.Base.Notifications;

/// <summary>From here on notes appear when they are due.</summary>
public sealed class InitNotificationsLoader() : Loader("init_notifications")
{
    protected override Task Load(LoaderCollection loaders)
    {
        NotificationService.Instance.Start();
        return Task.CompletedTask;
    }
}

/// <summary>Notes down whether the player may be told things, when that has changed.</summary>
public sealed class CheckNotificationsPermissionsLoader()
    : Loader("check_notifications_permissions_ui")
{
    protected override Task Load(LoaderCollection loaders)
    {
        NotificationService.CheckPermission(static granted =>
        {
            var service = NotificationService.Instance;
            if (granted == service.HasPermissions)
                return;
            service.HasPermissions = granted;
            Tracking.Instance.TrackNotificationPermission(granted);
        });
        return Task.CompletedTask;
    }
}
