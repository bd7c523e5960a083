namespace Tormel.Game.Base.Notifications;

/// <summary>Something that the game wants to say at a certain time, also when it isn't running.</summary>
public sealed class GameNotification
{
    /// <summary>A later one with the same number takes the place of this one.</summary>
    public int? Id { get; set; }
    public string Title { get; set; } = "";
    public string Subtitle { get; set; } = "";
    public string Body { get; set; } = "";

    /// <summary>Says in the event log what it was about.</summary>
    public string Data { get; set; } = "";
    public string SmallIcon { get; set; } = "";
    public string LargeIcon { get; set; } = "";

    /// <summary>In UTC; without one it is due at once.</summary>
    public DateTime? DeliveryTime { get; set; }

    /// <summary>In UTC: from then on it is wrong, and nobody is told.</summary>
    public DateTime? End { get; set; }
}

/// <summary>The same in one call.</summary>
public sealed record NotificationDescription(string Title, string Body, string TrackingId)
{
    public int? Id { get; init; }
    public string Subtitle { get; init; } = "";
    public DateTime? DeliveryTime { get; init; }
    public DateTime? End { get; init; }
}
