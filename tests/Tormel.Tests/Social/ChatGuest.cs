using System.Collections.Concurrent;
using System.Net.WebSockets;
using System.Text;
using System.Text.Json;

namespace Tormel.Tests.Social;

/// <summary>The server's end of a player's chat connection.</summary>
sealed class ChatGuest(WebSocket socket)
{
    /// <summary>All frames that the game has sent.</summary>
    public ConcurrentQueue<JsonElement> Frames { get; } = new();

    /// <summary>Called on another thread for each of them.</summary>
    public Action<JsonElement>? Heard { get; set; }

    public IEnumerable<string> Types =>
        Frames.Select(frame => frame.GetProperty("type").GetString()!);

    public async Task Listen()
    {
        var buffer = new byte[65536];
        try
        {
            while (socket.State == WebSocketState.Open)
            {
                var part = await socket.ReceiveAsync(buffer, CancellationToken.None);
                if (part.MessageType == WebSocketMessageType.Close)
                    return;
                var frame = JsonDocument.Parse(buffer.AsMemory(0, part.Count)).RootElement.Clone();
                Frames.Enqueue(frame);
                Heard?.Invoke(frame);
            }
        }
        catch (Exception error) when (error is WebSocketException or ObjectDisposedException)
        {
            // The game has gone.
        }
    }

    public void Say(string type, string channel, object payload) =>
        Send(
            JsonSerializer.Serialize(
                new
                {
                    id = "1",
                    type,
                    channel,
                    payload,
                }
            )
        );

    /// <summary>Tells the game that its frame was taken.</summary>
    public void Acknowledge(JsonElement frame, string? channel = null) =>
        Say(
            "acked",
            channel ?? frame.GetProperty("channel").GetString()!,
            new { payload_type = "message", source_event_id = frame.GetProperty("id").GetString() }
        );

    public void Send(string text) => Send(Encoding.UTF8.GetBytes(text));

    /// <summary>In pieces of so many bytes.</summary>
    public void Send(byte[] bytes, int piece = int.MaxValue)
    {
        lock (socket)
            for (var start = 0; start < bytes.Length; start += piece)
            {
                var length = Math.Min(piece, bytes.Length - start);
                socket
                    .SendAsync(
                        bytes.AsMemory(start, length),
                        WebSocketMessageType.Text,
                        start + length == bytes.Length,
                        CancellationToken.None
                    )
                    .AsTask()
                    .Wait();
                if (length < piece)
                    return;
            }
    }

    public void Close() =>
        socket
            .CloseOutputAsync(WebSocketCloseStatus.NormalClosure, "", CancellationToken.None)
            .Wait();

    /// <summary>The connection breaks without a word.</summary>
    public void Drop() => socket.Abort();
}
