/*
 * Keeps one chat for the player's present team and ties it to the shared connection.
 * GetCurrentTeamChatAsync runs Find, which connects, looks up the team, and either returns the
 * chat already joined or puts a new one in its place. Join writes the connect frame, and SetJoined
 * records and tells whether sending is possible; HandleStatus joins again when the connection is
 * back. The constructor subscribes to the shared client, so Dispose must undo each of these
 * subscriptions.
 */
using Tormel.Engine;
using Tormel.Engine.Time;
using Tormel.Social.Teams;

namespace Tormel.Social.Chat;

/// <summary>
/// The chat of the player's team: it knows the messages seen so far, and tells of each change. Everything that goes
/// wrong comes through <see cref="OnError"/>.
/// </summary>
public sealed partial class TeamChatManager : IDisposable
{
    const double HistorySeconds = 10;

    static TeamChatManager? instance;
    /// <summary>
    /// The search under way. Callers who come meanwhile share it, so that they don't each create a
    /// chat for the same team.
    /// </summary>
    static Task<TeamChatManager?>? finding;

    readonly KestruneChat chat = KestruneChat.Instance;
    readonly string socialId = Social.Instance.GetPlayer().SocialId;
    readonly string teamId;
    readonly string channel;
    readonly List<ChatMessage> messages = [];
    /// <summary>
    /// Kept apart from the messages, since an update replaces the message object and its
    /// IsHelpedByMe with it.
    /// </summary>
    readonly HashSet<string> helpedMessageIds = [];
    /// <summary>
    /// The one open history request, or null.
    /// </summary>
    TaskCompletionSource<List<ChatMessage>>? history;
    /// <summary>
    /// True once the connect frame is written, until the connection is lost.
    /// </summary>
    bool isJoined;
    bool isJoining;

    /// <summary>
    /// After a reset neither a chat nor a search from before it is handed out.
    /// </summary>
    static TeamChatManager() =>
        Statics.OnReset(static () =>
        {
            instance = null;
            finding = null;
        });

    TeamChatManager(string teamId)
    {
        this.teamId = teamId;
        // Team "42" has the channel "team_42"; handlers compare the sender's channel with this, as
        // the client is shared.
        channel = $"team_{teamId}";
        chat.Client.ConnectionStatusChanged += HandleStatus;
        chat.Client.ErrorOccurred += HandleError;
        chat.Client.RequestDenied += HandleDenied;
        chat.Client.MessageCreated += HandleCreated;
        chat.Client.MessageUpdated += HandleUpdated;
        chat.Client.MessageDeleted += HandleDeleted;
        chat.Client.HistoryReceived += HandleHistory;
    }

    public event Action<ChatMessage>? OnNewMessage;
    public event Action<ChatMessage>? OnMessageUpdate;
    public event Action<ChatMessage>? OnMessageDelete;

    /// <summary>Whether something can be sent now.</summary>
    public event Action<bool>? OnChatAvailableStatusChanged;

    /// <summary>A title and what happened.</summary>
    public event Action<string, string>? OnError;

    // The same as the first two, for who waits for one kind only.
    public event Action<TextMessage>? OnTextMessageReceived;
    public event Action<HelpMessage>? OnHelpMessageReceived;
    public event Action<RewardMessage>? OnRewardMessageReceived;
    public event Action<JoinRequestMessage>? OnJoinRequestMessageReceived;
    public event Action<JoinAcceptMessage>? OnJoinAcceptMessageReceived;
    public event Action<JoinRejectMessage>? OnJoinRejectMessageReceived;

    /// <summary>Somebody had to leave the team.</summary>
    public event Action? OnPlayerKicked;

    /// <summary>
    /// An open connection isn't enough: the channel must have been joined on it as well.
    /// </summary>
    bool CanSend => isJoined && chat.IsOpen;

    /// <summary>
    /// Nothing for who is in no team. Without a connection the chat is there too, and joins in as soon as there is one.
    /// </summary>
    public static async Task<TeamChatManager?> GetCurrentTeamChatAsync()
    {
        var search = finding ??= Find();
        try
        {
            return await search;
        }
        finally
        {
            // Each waiting caller passes here, and a later one may already have started a new
            // search, which must not be cleared.
            if (finding == search)
                finding = null;
        }
    }

    static async Task<TeamChatManager?> Find()
    {
        // The result isn't needed: offline, Join complains and the chat is returned all the same.
        await KestruneChat.Instance.ConnectAsync();
        var team = await TeamManager.GetMyTeamId();
        if (team.Length == 0)
        {
            Log.Info("Player is not in a team");
            return null;
        }
        // Reused only if it is joined and for the same team; otherwise a new chat starts with an
        // empty list.
        if (instance is { isJoined: true } current && current.teamId == team)
            return current;
        // The old chat must stop listening first, or both would handle the same events.
        instance?.Dispose();
        instance = new TeamChatManager(team);
        await instance.Join();
        return instance;
    }

    public void Dispose()
    {
        chat.Client.ConnectionStatusChanged -= HandleStatus;
        chat.Client.ErrorOccurred -= HandleError;
        chat.Client.RequestDenied -= HandleDenied;
        chat.Client.MessageCreated -= HandleCreated;
        chat.Client.MessageUpdated -= HandleUpdated;
        chat.Client.MessageDeleted -= HandleDeleted;
        chat.Client.HistoryReceived -= HandleHistory;
        // Whoever awaits the history gets a cancellation at once instead of waiting for the time
        // limit.
        history?.TrySetCanceled();
    }

    /// <summary>The server says nothing to it: who has written the frame is in.</summary>
    async Task Join()
    {
        // Both Find and HandleStatus can call this around the same connection; the second call
        // returns without waiting for the first.
        if (isJoining)
            return;
        if (!chat.IsOpen)
        {
            SetJoined(false);
            Complain("Connection Error", "Chat service not connected for channel initialization.");
            return;
        }
        isJoining = true;
        try
        {
            await chat.Client.SendMessageAsync(channel, "connect", new { }, waitForAck: false);
            // The connection may have been lost during the send, so its state is read again.
            SetJoined(chat.IsOpen);
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            SetJoined(false);
            Complain(
                "Initialization Error",
                $"Failed to connect to chat channel {channel}. Reason: {error.Message}"
            );
        }
        finally
        {
            isJoining = false;
        }
    }

    void SetJoined(bool value)
    {
        // Set before the event, so that a listener who sends at once passes the check in CanSend.
        isJoined = value;
        Listeners.Shield(OnChatAvailableStatusChanged, value);
    }

    void HandleStatus(bool isConnected, string reason)
    {
        if (isConnected)
            Join().FireAndForget();
        else
            SetJoined(false);
    }

    /// <summary>
    /// These errors carry no channel, so they are passed on without a check.
    /// </summary>
    void HandleError(string title, string message) => Complain(title, message);

    void HandleDenied(string from, DeniedPayload denial)
    {
        if (from == channel)
            Complain("Request Denied", denial.Reason);
    }

    void Complain(string title, string message) => Listeners.Shield(OnError, title, message);
}
