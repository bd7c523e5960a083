/*
 * Carries texts over a ClientWebSocket, one connection at a time. ConnectAsync opens a socket and
 * starts Receive, which hands on whole messages until the connection ends; SendTextAsync lets one
 * text out after another. The field socket names the connection that counts: after a wait,
 * ConnectAsync and Receive compare it with their own, and one that has been dropped or replaced
 * changes no state and raises no event.
 */
using System.Buffers;
using System.Net.WebSockets;
using System.Text;
using Tormel.Engine.Time;

namespace Tormel.Social.Chat;

/// <inheritdoc cref="IWebSocketClient"/>
public sealed class StageWebSocketClient : IWebSocketClient
{
    const int SocketBuffer = 65536;
    const int ReceiveBufferSize = 8192;

    /// <summary>In bytes. A server that sends more than that is broken: the longest history is a tenth of it.</summary>
    const int LongestMessage = 1024 * 1024;

    /// <summary>
    /// How long the closing frame may take before the socket is disposed regardless.
    /// </summary>
    static readonly TimeSpan farewell = TimeSpan.FromSeconds(2);

    /// <summary>
    /// ClientWebSocket allows only one send at a time, so further ones queue here.
    /// </summary>
    readonly SemaphoreSlim sending = new(1);
    ClientWebSocket? socket;

    public event Action? OnOpen;
    public event Action<string>? OnClose;
    public event Action<string>? OnError;
    public event Action<byte[]>? OnMessage;

    public WebSocketState State { get; private set; } = WebSocketState.Closed;

    public async Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers)
    {
        if (State is WebSocketState.Open or WebSocketState.Connecting)
            return;
        State = WebSocketState.Connecting;
        // Kept in a local as well, because CloseAsync or Dispose may clear the field during the
        // wait.
        var own = socket = new ClientWebSocket();
        try
        {
            own.Options.SetBuffer(SocketBuffer, SocketBuffer);
            foreach (var (name, value) in headers)
                own.Options.SetRequestHeader(name, value);
            await Task.Run(() => own.ConnectAsync(new Uri(url), CancellationToken.None));
        }
        catch (Exception error)
        {
            own.Dispose();
            // Given up meanwhile: whoever cleared the field has seen to State, so this failure is
            // not told.
            if (socket != own)
                return;
            State = WebSocketState.Closed;
            Listeners.Shield(OnError, $"Connection Failed: {error.Message}");
            return;
        }
        // The socket opened too late to count. CloseAsync or Dispose has taken it out of the field
        // and sees to its disposal.
        if (socket != own)
            return;
        State = WebSocketState.Open;
        Receive(own).FireAndForget();
        Listeners.Shield(OnOpen);
    }

    public async Task CloseAsync()
    {
        if (State is WebSocketState.Closed or WebSocketState.Closing || socket is not { } own)
            return;
        // Cleared before the wait, so that Receive finds its socket dropped and doesn't raise
        // OnClose for a close asked for here.
        socket = null;
        State = WebSocketState.Closing;
        await Task.Run(() => SayGoodbye(own));
        // ConnectAsync may start anew while State is Closing; if a new socket stands here, its
        // state must not be overwritten.
        if (socket == null)
            State = WebSocketState.Closed;
    }

    public async Task SendTextAsync(string data)
    {
        await sending.WaitAsync();
        try
        {
            // Checked only after the wait for the semaphore, since the connection may have gone
            // while an earlier text was being sent.
            if (State != WebSocketState.Open || socket is not { } own)
                throw new InvalidOperationException($"WebSocket is not open. State: {State}");
            await Task.Run(() =>
                own.SendAsync(
                    Encoding.UTF8.GetBytes(data),
                    WebSocketMessageType.Text,
                    endOfMessage: true,
                    CancellationToken.None
                )
            );
        }
        finally
        {
            sending.Release();
        }
    }

    public void Dispose()
    {
        socket?.Dispose();
        socket = null;
        State = WebSocketState.Closed;
    }

    async Task Receive(ClientWebSocket own)
    {
        string reason;
        try
        {
            // Null, the server's closing frame, ends the loop quietly; a socket error or a message
            // that is too long ends it by an exception. Both ways lead to a reason for OnClose.
            while (await Task.Run(() => ReceiveMessage(own)) is { } message)
                if (socket == own)
                    Listeners.Shield(OnMessage, message);
            reason = own.CloseStatus is { } status ? $"{status}" : "Connection closed by server";
        }
        catch (Exception error)
        {
            reason = $"WebSocket error: {error.Message}";
        }
        if (socket != own)
            return;
        // Field and State are settled before OnClose is raised, so a listener can connect again at
        // once. The farewell to the old socket runs apart from that.
        socket = null;
        State = WebSocketState.Closed;
        Task.Run(() => SayGoodbye(own)).FireAndForget();
        Listeners.Shield(OnClose, reason);
    }

    /// <summary>Nothing when the server closes the connection.</summary>
    static async Task<byte[]?> ReceiveMessage(ClientWebSocket own)
    {
        var message = new ArrayBufferWriter<byte>(ReceiveBufferSize);
        while (true)
        {
            // GetMemory gives at least 8192 free bytes behind what is already written, so the
            // pieces of a message line up in one buffer.
            var part = await own.ReceiveAsync(
                message.GetMemory(ReceiveBufferSize),
                CancellationToken.None
            );
            if (part.MessageType == WebSocketMessageType.Close)
                return null;
            message.Advance(part.Count);
            // Checked after each piece, so a message is refused without waiting for its end.
            // Exactly 1,048,576 bytes still pass.
            if (message.WrittenCount > LongestMessage)
                throw new InvalidDataException("The message is too long.");
            if (part.EndOfMessage)
                return message.WrittenSpan.ToArray();
        }
    }

    /// <summary>The other side may be gone already, and nobody waits for it long.</summary>
    static async Task SayGoodbye(ClientWebSocket own)
    {
        try
        {
            using var limit = new CancellationTokenSource(farewell);
            // Sends the closing frame without waiting for the server's own, unlike CloseAsync of
            // the socket.
            await own.CloseOutputAsync(
                WebSocketCloseStatus.NormalClosure,
                "Client closed connection",
                limit.Token
            );
        }
        catch (Exception error)
            when (error
                    is WebSocketException
                        or InvalidOperationException
                        or OperationCanceledException
            )
        {
            // Then it ends without a word.
        }
        finally
        {
            own.Dispose();
        }
    }
}
