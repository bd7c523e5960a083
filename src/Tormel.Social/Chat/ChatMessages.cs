using Tormel.Social.Teams;

namespace Tormel.Social.Chat;

public enum ChatMessageType
{
    TEXT = 0,
    HELP = 1,
    REWARD = 2,
    JOIN_REQUEST = 3,
    JOIN_ACCEPT = 4,
    TEAM_UPDATES = 5,
    JOIN_REJECT = 6,
    KICK = 7,
}

/// <summary>Something said in the chat of a team.</summary>
public abstract class ChatMessage
{
    private protected ChatMessage(ChatMessageType type) => Type = type;

    public string ID { get; set; } = "";
    public TeamMember Sender { get; set; } = new();
    public ChatMessageType Type { get; }

    /// <summary>As the server counts time.</summary>
    public long CreatedAt { get; set; }
    public long UpdatedAt { get; set; }
}

public sealed class TextMessage() : ChatMessage(ChatMessageType.TEXT)
{
    public string Text { get; set; } = "";
}

/// <summary>A member asks the others for help.</summary>
public sealed class HelpMessage(int requestedAmount) : ChatMessage(ChatMessageType.HELP)
{
    /// <summary>So much help was asked for.</summary>
    public int Max { get; set; } = requestedAmount;
    public int Received { get; set; }

    /// <summary>Who has helped.</summary>
    public List<string> Senders { get; set; } = [];
    public bool IsHelpedByMe { get; set; }

    public void Help() => IsHelpedByMe = true;
}

/// <summary>A prize for the first who take it.</summary>
public sealed class RewardMessage() : ChatMessage(ChatMessageType.REWARD)
{
    public string RewardId { get; set; } = "";
    public int MaxReceiver { get; set; }
    public List<string> Receivers { get; set; } = [];
}

/// <summary>Somebody wants to join.</summary>
public sealed class JoinRequestMessage() : ChatMessage(ChatMessageType.JOIN_REQUEST)
{
    public string RequestingSocialId { get; set; } = "";
    public string RequestingPlayerName { get; set; } = "";
    public string RequestingProfilePicture { get; set; } = "";
}

/// <summary>A leader has done something to somebody.</summary>
public abstract class MemberMessage : ChatMessage
{
    private protected MemberMessage(ChatMessageType type, MemberActionData data)
        : base(type) => Data = data;

    public MemberActionData Data { get; }
}

public sealed class JoinAcceptMessage(MemberActionData data)
    : MemberMessage(ChatMessageType.JOIN_ACCEPT, data);

public sealed class JoinRejectMessage(MemberActionData data)
    : MemberMessage(ChatMessageType.JOIN_REJECT, data);

public sealed class KickMessage(MemberActionData data) : MemberMessage(ChatMessageType.KICK, data);
