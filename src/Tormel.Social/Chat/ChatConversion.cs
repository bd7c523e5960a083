/*
 * Turns a server payload into the matching kind of chat message. ToMessage lets Content choose and
 * fill the specific type, then adds what all kinds share: id, times and sender. Whatever can't be
 * shown becomes null, which the caller has to expect.
 */
using Tormel.Social.Teams;

namespace Tormel.Social.Chat;

/// <summary>Makes messages of what the server tells.</summary>
static class ChatConversion
{
    /// <summary>Nothing for a kind that the game doesn't know, and for one that lacks its content.</summary>
    /// <param name="isHelpedByMe">Says it of a message by its id.</param>
    public static ChatMessage? ToMessage(
        MessageContentPayload payload,
        Func<string, bool> isHelpedByMe
    )
    {
        // Content decides first, so the shared fields are set only on a message that exists.
        if (Content(payload, isHelpedByMe) is not { } message)
            return null;
        message.ID = payload.Id;
        message.CreatedAt = payload.CreatedAt;
        message.UpdatedAt = payload.UpdatedAt;
        message.Sender = new TeamMember
        {
            Id = payload.Sender,
            Name = DisplayName(payload),
            ProfilePicture = payload.SenderProfilePicture,
        };
        return message;
    }

    static ChatMessage? Content(MessageContentPayload payload, Func<string, bool> isHelpedByMe)
    {
        var content = payload.Payload;
        // The type's name decides, in any letter case, and its own member must be filled as well:
        // "reward" with only a text gives null, and so does "text" with an empty one. The
        // isHelpedByMe callback is asked only for help requests.
        return payload.PayloadType.ToLowerInvariant() switch
        {
            "text" when content?.TextMessage is { Length: > 0 } text => new TextMessage
            {
                Text = text,
            },
            "help_request" when content?.HelpRequest is { } help => new HelpMessage(help.Requested)
            {
                Received = help.Received,
                Senders = help.Senders,
                IsHelpedByMe = isHelpedByMe(payload.Id),
            },
            "reward" when content?.Reward is { } reward => new RewardMessage
            {
                RewardId = reward.RewardId,
                MaxReceiver = reward.MaxReceiver,
                Receivers = reward.Receivers,
            },
            "join_request" when content?.JoinRequest is { } request => new JoinRequestMessage
            {
                RequestingSocialId = request.SocialId,
                RequestingPlayerName = request.PlayerName,
                RequestingProfilePicture = request.ProfilePicture,
            },
            "join_accept" when content?.JoinAccept is { } accept => new JoinAcceptMessage(accept),
            "join_reject" when content?.JoinReject is { } reject => new JoinRejectMessage(reject),
            "kick" when content?.Kick is { } kick => new KickMessage(kick),
            _ => null,
        };
    }

    /// <summary>
    /// The two admin ids are shown as they are, even when a sender name came along, and here letter
    /// case counts. Anyone else gets the sent name, or "Unknown" when it is empty.
    /// </summary>
    static string DisplayName(MessageContentPayload payload) =>
        payload.Sender is "dashboard-admin" or "system-admin" ? payload.Sender
        : payload.SenderName.Length > 0 ? payload.SenderName
        : "Unknown";
}
