using Tormel.Game.Base.App;

namespace Tormel.Game.Base.Notifications;

/// <summary>
/// Keeps what is to be said later. It appears as a note in the game when its time comes, or when the game is there again after
/// a pause or a new start: then only the newest one, since the others are old news.
/// </summary>
public sealed class NotificationService : Singleton<NotificationService>
{
    const string TrackingPrefix = "ln_";

    static readonly TimeSpan news = TimeSpan.FromMinutes(1);

    static readonly Saved<List<GameNotification>> saved = new("Tormel.Notifications.Pending", []);
    static readonly Saved<string> last = new("Tormel.Notifications.Last", "");
    static readonly Saved<int> permission = new("Corvane.Notification.Permission", 0);

    List<GameNotification> pending = [.. saved.Value];

    /// <summary>A note has appeared.</summary>
    public event Action<GameNotification>? LocalNotificationDelivered;

    /// <summary>A note came too late to be shown.</summary>
    public event Action<GameNotification>? LocalNotificationExpired;

    public IReadOnlyList<GameNotification> Pending => pending;

    /// <summary>Whether the player wants to be told; kept for the next start.</summary>
    public bool HasPermissions
    {
        get => permission.Value == 1;
        set => permission.Value = value ? 1 : 0;
    }

    /// <param name="trackingId">Says in the event log what it is about.</param>
    public GameNotification CreateNotification(string trackingId) =>
        new()
        {
            SmallIcon = "small",
            LargeIcon = "large",
            Data = TrackingPrefix + trackingId,
        };

    public GameNotification CreateNotification(NotificationDescription description)
    {
        var notification = CreateNotification(description.TrackingId);
        notification.Id = description.Id;
        notification.Title = description.Title;
        notification.Subtitle = description.Subtitle;
        notification.Body = description.Body;
        notification.DeliveryTime = description.DeliveryTime;
        notification.End = description.End;
        return notification;
    }

    public void ScheduleNotification(GameNotification notification)
    {
        if (notification.Id is { } id)
            pending.RemoveAll(other => other.Id == id);
        pending.Add(notification);
        saved.Value = pending;
    }

    public void CancelNotification(int id)
    {
        if (pending.RemoveAll(notification => notification.Id == id) > 0)
            saved.Value = pending;
    }

    public void CancelAllNotifications() => saved.Value = pending = [];

    /// <summary>Takes a note off the screen, or out of the row of those that come next.</summary>
    public static void DismissNotification(int id) =>
        NotificationNote.Dismiss(notification => notification.Id == id);

    public static void DismissAllNotifications() => NotificationNote.Dismiss(static _ => true);

    public bool IsEventScheduled(int eventId) =>
        pending.Exists(notification => notification.Id == eventId);

    /// <summary>What the note was about that appeared last, also before this start.</summary>
    public bool TryGetLastNotificationTrackingId(out string data) => (data = last.Value).Length > 0;

    /// <summary>The game's own notes need nobody's leave.</summary>
    public static void CheckPermission(Action<bool> answer) => answer(true);

    /// <summary>Shows what is due from now on, as soon as the game can be seen.</summary>
    public void Start() =>
        Host.Current.Scope.EveryStep(() =>
        {
            if (GameStateService.Instance.IsGameReady && pending.Count > 0)
                Deliver();
        });

    void Deliver()
    {
        var now = Host.Current.Clock.UtcNow;
        var due = pending.FindAll(notification => Time(notification) <= now);
        if (due.Count == 0)
            return;
        pending.RemoveAll(due.Contains);
        saved.Value = pending;
        var newest = due.Where(IsTrue).MaxBy(Time);
        foreach (var notification in due)
            if (notification == newest || IsTrue(notification) && Time(notification) > now - news)
                Show(notification);
            else
                LocalNotificationExpired?.Invoke(notification);

        // Without a time it is due as soon as it can be shown.
        DateTime Time(GameNotification notification) => notification.DeliveryTime ?? now;

        bool IsTrue(GameNotification notification) => notification.End is not { } end || now < end;
    }

    void Show(GameNotification notification)
    {
        last.Value = notification.Data;
        NotificationNote.Show(notification);
        LocalNotificationDelivered?.Invoke(notification);
    }
}
