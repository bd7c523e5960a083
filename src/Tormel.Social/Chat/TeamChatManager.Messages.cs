/*
 * Turns what the chat client reports into changes of messages and into events. The three handlers
 * drop what belongs to another channel; additions and updates raise the general event first, then
 * the one for the message's kind. Requests to join are not taken from the incoming message: it
 * only prompts RefreshJoinRequests, which asks the server who is waiting and adds or removes
 * messages to match.
 */
using System.Globalization;
using Tormel.Engine;
using Tormel.Engine.Time;
using Tormel.Social.Teams;

namespace Tormel.Social.Chat;

/// <summary>What comes in.</summary>
public sealed partial class TeamChatManager
{
    void HandleCreated(string from, MessageContentPayload payload)
    {
        if (from != channel)
            return;
        // The three named kinds add no message here: a kick and an acceptance only raise signals,
        // and a request starts a refresh.
        switch (payload.PayloadType.ToLowerInvariant())
        {
            case "kick":
                // Told whoever was kicked; the team counts as left only when it was the player.
                Listeners.Shield(OnPlayerKicked);
                if (IsAboutMe(payload.Payload?.Kick))
                    TeamService.TriggerTeamLeft();
                break;
            case "join_accept":
                if (IsAboutMe(payload.Payload?.JoinAccept))
                    TeamService.TriggerTeamJoined();
                break;
            case "join_request":
                RefreshJoinRequests().FireAndForget();
                break;
            default:
                Add(ToMessage(payload));
                break;
        }
    }

    void Add(ChatMessage? message)
    {
        // Null means the payload gave no message. A known ID is skipped without an event, so a
        // message that history has already brought isn't told as new.
        if (message == null || messages.Exists(known => known.ID == message.ID))
            return;
        messages.Add(message);
        Listeners.Shield(OnNewMessage, message);
        RaiseForKind(message);
        // A rejection settles a request, so the open ones are fetched again to drop the message of
        // that player.
        if (message is JoinRejectMessage)
            RefreshJoinRequests().FireAndForget();
    }

    void HandleUpdated(string from, MessageContentPayload payload)
    {
        if (from != channel || ToMessage(payload) is not { } message)
            return;
        // An update for an unknown message puts it at the end and is still told as an update, not
        // through OnNewMessage. A known one is replaced by a new object in the same place.
        var place = messages.FindIndex(known => known.ID == message.ID);
        if (place < 0)
            messages.Add(message);
        else
            messages[place] = message;
        RaiseUpdate(message);
    }

    void HandleDeleted(string from, DeletedMessagePayload deletion)
    {
        // A message that isn't in the list is not told as deleted.
        if (from != channel || messages.Find(known => known.ID == deletion.Id) is not { } message)
            return;
        messages.Remove(message);
        Listeners.Shield(OnMessageDelete, message);
    }

    /// <summary>
    /// SendHelpAsync uses this too, after changing a message on this side.
    /// </summary>
    void RaiseUpdate(ChatMessage message)
    {
        Listeners.Shield(OnMessageUpdate, message);
        RaiseForKind(message);
    }

    void RaiseForKind(ChatMessage message)
    {
        // KickMessage has no case and so only the general event.
        switch (message)
        {
            case TextMessage text:
                Listeners.Shield(OnTextMessageReceived, text);
                break;
            case HelpMessage help:
                Listeners.Shield(OnHelpMessageReceived, help);
                break;
            case RewardMessage reward:
                Listeners.Shield(OnRewardMessageReceived, reward);
                break;
            case JoinRequestMessage request:
                Listeners.Shield(OnJoinRequestMessageReceived, request);
                break;
            case JoinAcceptMessage accept:
                Listeners.Shield(OnJoinAcceptMessageReceived, accept);
                break;
            case JoinRejectMessage reject:
                Listeners.Shield(OnJoinRejectMessageReceived, reject);
                break;
        }
    }

    /// <summary>
    /// The conversion gets a way to ask whether the player has already helped with a given message
    /// ID.
    /// </summary>
    ChatMessage? ToMessage(MessageContentPayload payload) =>
        ChatConversion.ToMessage(payload, helpedMessageIds.Contains);

    /// <summary>All members hear what happens to one. Where nobody is named, it is the player.</summary>
    bool IsAboutMe(MemberActionData? data) =>
        data is not { TargetSocialId: { Length: > 0 } target } || target == socialId;

    /// <summary>Brings the requests in line with what the server has; one that is still open stays the same message.</summary>
    async Task RefreshJoinRequests()
    {
        // Null leaves the list as it is, while an empty answer removes all requests.
        if (await GetRequesters() is not { } requesters)
            return;
        // This removal raises no OnMessageDelete.
        messages.RemoveAll(known =>
            known is JoinRequestMessage request
            && !requesters.Exists(member => member.Id == request.RequestingSocialId)
        );
        // NewRequest puts the time into the ID, so the check in Add wouldn't recognise the same
        // player again; FindRequest goes by social ID instead.
        foreach (var requester in requesters)
            if (FindRequest(requester) == null)
                Add(NewRequest(requester));
    }

    /// <summary>Only who leads the team may know; nothing for others, and when the server can't be asked.</summary>
    async Task<List<TeamMember>?> GetRequesters()
    {
        try
        {
            // The team is asked for on each call, so a change of leader counts from the next
            // refresh.
            var team = await TeamManager.GetTeam(teamId);
            return team.Members.Any(member => member.Id == socialId && member.IsLeading)
                ? await TeamService.GetJoinRequestsAsync()
                : null;
        }
        catch (TeamOperationException)
        {
            return null;
        }
    }

    JoinRequestMessage? FindRequest(TeamMember requester) =>
        messages
            .OfType<JoinRequestMessage>()
            .FirstOrDefault(known => known.RequestingSocialId == requester.Id);

    static JoinRequestMessage NewRequest(TeamMember requester)
    {
        // One tick count serves the ID and both times: requester "ab" at tick 500 gives
        // "join_request_ab_500". A request built again later therefore has another ID.
        var now = Host.Current.Clock.UtcNow.Ticks;
        return new()
        {
            ID = string.Create(CultureInfo.InvariantCulture, $"join_request_{requester.Id}_{now}"),
            RequestingSocialId = requester.Id,
            RequestingPlayerName = requester.Name,
            RequestingProfilePicture = requester.ProfilePicture,
            CreatedAt = now,
            UpdatedAt = now,
            Sender = new TeamMember { Id = requester.Id, Name = requester.Name },
        };
    }
}
