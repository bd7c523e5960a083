/*
 * Carries chat frames between the game and a web socket. SendMessageAsync lets the queued messages
 * go first, then either sends, sends and waits for the acknowledgement, or queues when there is no
 * connection. HandleOpen starts SendPending, which empties that queue one frame at a time.
 * Incoming bytes pass through HandleMessage and Tell, which raise the event for their type, while
 * Acknowledge matches an answer with its waiting sender by frame id.
 */
using System.Text.Json;
using Tormel.Engine;
using Tormel.Engine.Time;

namespace Tormel.Social.Chat;

/// <summary>
/// Speaks the chat's language over a connection: sends frames, waits until the server has taken them, and tells what
/// comes in. What is sent without a connection waits for the next one.
/// </summary>
public sealed class ChatClient : IDisposable
{
    const double AckSeconds = 10;
    const double SecondsBetweenQueued = 0.05;
    const int ManyWaiting = 50;

    readonly IWebSocketClient transport;
    /// <summary>
    /// Payloads are kept as objects and turned into JSON only when sent, so a change made to one
    /// meanwhile goes out too.
    /// </summary>
    readonly Queue<(string Channel, string Type, object Payload)> pending = new();
    /// <summary>
    /// By frame id. SendAndWait adds an entry before it sends and removes it however the wait ends.
    /// </summary>
    readonly Dictionary<
        string,
        (string Channel, TaskCompletionSource<AckPayloadWrapper> Ack)
    > unanswered = [];
    /// <summary>
    /// The run that is emptying the queue, or a completed task when there is none. New messages
    /// await it, which keeps them behind the older ones.
    /// </summary>
    Task sendingPending = Task.CompletedTask;

    public ChatClient(IWebSocketClient webSocketClient)
    {
        ArgumentNullException.ThrowIfNull(webSocketClient);
        transport = webSocketClient;
        transport.OnOpen += HandleOpen;
        transport.OnClose += HandleClose;
        transport.OnError += HandleError;
        transport.OnMessage += HandleMessage;
    }

    /// <summary>Whether there is a connection now, and the reason when it was lost.</summary>
    public event Action<bool, string>? ConnectionStatusChanged;

    /// <summary>A title and what happened.</summary>
    public event Action<string, string>? ErrorOccurred;

    // Each of these comes with its channel.
    public event Action<string, MessageContentPayload>? MessageCreated;
    public event Action<string, MessageContentPayload>? MessageUpdated;
    public event Action<string, DeletedMessagePayload>? MessageDeleted;
    public event Action<string, HistoryDeliveredPayload>? HistoryReceived;
    public event Action<string, AckPayloadWrapper>? MessageAcknowledged;
    public event Action<string, DeniedPayload>? RequestDenied;

    public WebSocketState ConnectionState => transport.State;

    /// <summary>Ends when it is open or has failed; <see cref="ConnectionState"/> tells which.</summary>
    public Task ConnectAsync(string url, string authToken)
    {
        ArgumentException.ThrowIfNullOrEmpty(url);
        ArgumentException.ThrowIfNullOrEmpty(authToken);
        return transport.ConnectAsync(
            url,
            new Dictionary<string, string> { ["Authorization"] = $"Bearer {authToken}" }
        );
    }

    public Task DisconnectAsync() => transport.CloseAsync();

    /// <summary>Nothing comes back without <paramref name="waitForAck"/>, and for what has to wait for a connection.</summary>
    /// <exception cref="TimeoutException">The server didn't say within ten seconds that it has taken the frame.</exception>
    public async Task<AckPayloadWrapper?> SendMessageAsync(
        string channelId,
        string messageType,
        object payload,
        bool waitForAck,
        CancellationToken token = default
    )
    {
        ArgumentException.ThrowIfNullOrEmpty(channelId);
        ArgumentException.ThrowIfNullOrEmpty(messageType);
        ArgumentNullException.ThrowIfNull(payload);
        // What waited longer goes first.
        await sendingPending;
        // Checked after the await above, because the connection can be lost while the queue is
        // being sent.
        if (ConnectionState != WebSocketState.Open)
        {
            Keep(channelId, messageType, payload);
            return null;
        }
        var id = $"{Guid.NewGuid()}";
        if (waitForAck)
            return await SendAndWait(id, channelId, messageType, payload, token);
        // A failed frame is queued and the error still reaches the caller, who must not send it
        // again or it would go out twice. A payload that can't be written as JSON would fail the
        // same way next time, so it isn't kept.
        try
        {
            await Send(id, channelId, messageType, payload);
        }
        catch (Exception error) when (error is not JsonException)
        {
            pending.Enqueue((channelId, messageType, payload));
            throw;
        }
        return null;
    }

    public void Dispose()
    {
        // The handlers go first, so that closing the transport raises no more events through this
        // client.
        transport.OnOpen -= HandleOpen;
        transport.OnClose -= HandleClose;
        transport.OnError -= HandleError;
        transport.OnMessage -= HandleMessage;
        transport.Dispose();
        pending.Clear();
    }

    void Keep(string channel, string type, object payload)
    {
        pending.Enqueue((channel, type, payload));
        Log.Info($"chat: not connected, {type} has to wait");
        // Warns from the 51st waiting message on, at each further one; nothing is dropped.
        if (pending.Count > ManyWaiting)
            Log.Warn($"Pending messages queue is large: {pending.Count} messages");
        // While a connection is still being made, the message waits without an error being shown.
        if (ConnectionState == WebSocketState.Closed)
            Listeners.Shield(
                ErrorOccurred,
                "Send Error",
                "Not connected to the server. Message queued for delivery after reconnection."
            );
    }

    async Task<AckPayloadWrapper> SendAndWait(
        string id,
        string channel,
        string type,
        object payload,
        CancellationToken token
    )
    {
        var ack = new TaskCompletionSource<AckPayloadWrapper>();
        // Must stand before the sending, since the answer can arrive before Send has returned.
        unanswered[id] = (channel, ack);
        using var waiting = Host.Current.Scope.Child("chat");
        // Answer, cancellation and time limit compete for the same task. The Try methods let the
        // first one settle it and ignore the others.
        using var cancelling = token.Register(() => ack.TrySetCanceled(token));
        // The ten seconds begin before the sending and include it. They are unscaled, so a stopped
        // game doesn't stretch them.
        waiting.After(
            AckSeconds,
            () => ack.TrySetException(new TimeoutException("Server acknowledgment timed out")),
            unscaled: true
        );
        try
        {
            await Send(id, channel, type, payload);
            return await ack.Task;
        }
        finally
        {
            unanswered.Remove(id);
        }
    }

    async Task Send(string id, string channel, string type, object payload)
    {
        // The payload is serialized outside the try, so a failure there goes to the caller without
        // raising ErrorOccurred.
        var frame = new ChatFrame(
            id,
            type,
            channel,
            JsonSerializer.SerializeToElement(payload, payload.GetType(), SocialJson.ChatOptions)
        );
        Log.Info($"chat: {type} goes out");
        try
        {
            await InTime(
                transport.SendTextAsync(JsonSerializer.Serialize(frame, SocialJson.ChatOptions))
            );
        }
        catch (Exception error)
        {
            Listeners.Shield(ErrorOccurred, "Send Error", error.Message);
            throw;
        }
    }

    /// <summary>A server that has stopped reading would hold up this frame and all after it.</summary>
    async Task InTime(Task sending)
    {
        using var waiting = Host.Current.Scope.Child("chat");
        // WhenAny doesn't throw when the sending fails; the await at the end brings out its error.
        await Task.WhenAny(sending, waiting.Delay(AckSeconds, unscaled: true));
        // Asks the sending itself and not which task won, so a frame that finishes right at the
        // limit counts as sent.
        if (!sending.IsCompleted)
        {
            const string Reason = "The server takes no messages";
            // Not awaited, because closing a stuck connection could take long as well. HandleClose
            // then tells the listeners at once.
            transport.CloseAsync().FireAndForget();
            HandleClose(Reason);
            throw new TimeoutException(Reason);
        }
        await sending;
    }

    /// <summary>In the order in which they came; what fails stays first for the next connection.</summary>
    async Task SendPending()
    {
        try
        {
            while (ConnectionState == WebSocketState.Open && pending.TryPeek(out var next))
            {
                // The message is only looked at until it has been sent. With A, B and C queued and
                // B failing, A is gone while B and C wait in that order. Each attempt gets a new
                // id.
                await Send($"{Guid.NewGuid()}", next.Channel, next.Type, next.Payload);
                pending.Dequeue();
                // At most about 20 queued frames go out per second, so 40 of them hold up a new
                // message for at least two seconds.
                await Host.Current.Scope.Delay(SecondsBetweenQueued, unscaled: true);
            }
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            Log.Error($"Error sending queued message: {error.Message}");
        }
    }

    void HandleOpen()
    {
        Listeners.Shield(ConnectionStatusChanged, true, "");
        // Only one run may empty the queue, or two would send the same first message. A run still
        // going checks the state itself and carries on with the new connection.
        if (pending.Count > 0 && sendingPending.IsCompleted)
            sendingPending = SendPending();
    }

    void HandleClose(string reason) => Listeners.Shield(ConnectionStatusChanged, false, reason);

    void HandleError(string text)
    {
        Log.Error($"chat: {text}");
        Listeners.Shield(ErrorOccurred, "WebSocket Error", text);
    }

    /// <summary>What players say must not get into the log, so it only tells what is wrong with a frame.</summary>
    void HandleMessage(byte[] bytes)
    {
        // A cheap test before parsing: at least two bytes, with a brace at each end. Empty input
        // and surrounding blanks fail it.
        if (bytes is not [(byte)'{', .., (byte)'}'])
        {
            Log.Error($"Received non-JSON message: {bytes.Length} bytes");
            return;
        }
        try
        {
            var frame = JsonSerializer.Deserialize<ChatFrame>(bytes, SocialJson.ChatOptions)!;
            if (frame.Type.Length == 0)
                Log.Error("Received message with missing type");
            else if (frame.Channel.Length == 0)
                Log.Error("Received message with missing channel");
            else
                Tell(frame);
        }
        catch (JsonException error)
        {
            Log.Error($"Received message that can't be read: {error.Message}");
            Listeners.Shield(ErrorOccurred, "Message Parse Error", error.Message);
        }
    }

    void Tell(ChatFrame frame)
    {
        switch (frame.Type.ToLowerInvariant())
        {
            case "message_created":
                Raise(MessageCreated, frame.Channel, frame.Payload);
                break;
            case "message_updated":
                Raise(MessageUpdated, frame.Channel, frame.Payload);
                break;
            case "message_deleted":
                Raise(MessageDeleted, frame.Channel, frame.Payload);
                break;
            case "denied":
                Raise(RequestDenied, frame.Channel, frame.Payload);
                break;
            // An acknowledgement without a payload fails the condition and is logged as unhandled.
            case "acked" when Read<AckPayloadWrapper>(frame.Payload) is { } ack:
                // History comes wrapped in an acknowledgement. It goes to HistoryReceived alone
                // and completes no waiting send.
                if (ack.PayloadType.Equals("history_delivered", StringComparison.OrdinalIgnoreCase))
                    Raise(HistoryReceived, frame.Channel, ack.Payload);
                else
                    Acknowledge(frame.Channel, ack);
                break;
            default:
                Log.Info($"Received unhandled message type: {frame.Type}");
                break;
        }
    }

    void Acknowledge(string channel, AckPayloadWrapper ack)
    {
        // Id and channel must both match. An answer nobody waits for, such as a late one, still
        // reaches the event below.
        if (unanswered.TryGetValue(ack.SourceEventId, out var sent) && sent.Channel == channel)
            sent.Ack.TrySetResult(ack);
        Listeners.Shield(MessageAcknowledged, channel, ack);
    }

    static void Raise<T>(Action<string, T>? listeners, string channel, JsonElement? payload)
    {
        // Without listeners the payload isn't even parsed, and without content nothing is raised.
        if (listeners != null && Read<T>(payload) is { } content)
            Listeners.Shield(listeners, channel, content);
    }

    static T? Read<T>(JsonElement? payload) =>
        payload is { } json ? json.Deserialize<T>(SocialJson.ChatOptions) : default;
}
