using Tormel.Social.Teams;

namespace Tormel.Social.Inbox;

/// <summary>Something that the server keeps for the player.</summary>
public sealed record InboxItem
{
    public int Id { get; init; }
    public string OwnerSocialId { get; init; } = "";
    public string SenderSocialId { get; init; } = "";
    public PlayerInfo? SenderPlayerInfo { get; init; }

    /// <summary>Free text of the sender.</summary>
    public string Metadata { get; init; } = "";

    /// <summary>As the server writes it.</summary>
    public string CreatedAt { get; init; } = "";
}

public sealed record InboxResponse
{
    public List<InboxItem> Items { get; init; } = [];
}

public sealed class GetInboxRequest : SocialBaseData;

public sealed class MarkAsReadRequest(int id) : SocialBaseData
{
    public int Id { get; } = id;
}
