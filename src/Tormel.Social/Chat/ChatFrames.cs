using System.Text.Json;

namespace Tormel.Social.Chat;

/// <summary>What goes through the chat's connection, in both directions.</summary>
/// <param name="Id">Of the game's own making, or the server's.</param>
public sealed record ChatFrame(
    string Id = "",
    string Type = "",
    string Channel = "",
    JsonElement? Payload = null
);

/// <summary>A chat message as the server tells it.</summary>
public sealed record MessageContentPayload
{
    public string Id { get; init; } = "";
    public string Sender { get; init; } = "";
    public string SenderName { get; init; } = "";
    public string SenderProfilePicture { get; init; } = "";

    /// <summary>Says which of the payload's members is set.</summary>
    public string PayloadType { get; init; } = "";
    public MessagePayload? Payload { get; init; }
    public long CreatedAt { get; init; }
    public long UpdatedAt { get; init; }
    public long Version { get; init; }
    public long? DeletedAt { get; init; }
}

public sealed record MessagePayload
{
    public string? TextMessage { get; init; }
    public HelpRequestData? HelpRequest { get; init; }
    public RewardData? Reward { get; init; }
    public JoinRequestData? JoinRequest { get; init; }
    public MemberActionData? JoinAccept { get; init; }
    public MemberActionData? JoinReject { get; init; }
    public MemberActionData? Kick { get; init; }
}

public sealed record HelpRequestData
{
    public int Requested { get; init; }
    public int Received { get; init; }
    public List<string> Senders { get; init; } = [];
}

public sealed record RewardData
{
    public string RewardId { get; init; } = "";
    public int MaxReceiver { get; init; }
    public List<string> Receivers { get; init; } = [];
}

public sealed record JoinRequestData
{
    public string SocialId { get; init; } = "";
    public string PlayerName { get; init; } = "";
    public string ProfilePicture { get; init; } = "";
}

/// <summary>Who did something, and to whom.</summary>
public sealed record MemberActionData
{
    public string SocialId { get; init; } = "";
    public string PlayerName { get; init; } = "";
    public string ProfilePicture { get; init; } = "";
    public string TargetSocialId { get; init; } = "";
    public string TargetPlayerName { get; init; } = "";
    public string TargetProfilePicture { get; init; } = "";
}

public sealed record DeletedMessagePayload(string Id = "");

/// <param name="SourceEventId">The frame that the server refuses.</param>
public sealed record DeniedPayload(string Reason = "", string SourceEventId = "");

/// <param name="SourceEventId">The frame that the server has taken.</param>
public sealed record AckPayloadWrapper(
    string PayloadType = "",
    JsonElement? Payload = null,
    string SourceEventId = ""
);

public sealed record HistoryDeliveredPayload
{
    public List<MessageContentPayload> Messages { get; init; } = [];

    /// <summary>There are older ones.</summary>
    public bool HasMore { get; init; }
}
