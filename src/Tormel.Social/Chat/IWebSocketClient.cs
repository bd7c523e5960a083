namespace Tormel.Social.Chat;

public enum WebSocketState
{
    Connecting = 0,
    Open = 1,
    Closing = 2,
    Closed = 3,
}

/// <summary>A connection that carries texts both ways. Everything it tells arrives on the game's thread.</summary>
public interface IWebSocketClient : IDisposable
{
    event Action? OnOpen;

    /// <summary>The connection is gone, for this reason. Who closes it doesn't hear of it.</summary>
    event Action<string>? OnClose;
    event Action<string>? OnError;

    /// <summary>A whole message, however many pieces it came in.</summary>
    event Action<byte[]>? OnMessage;

    WebSocketState State { get; }

    /// <summary>Ends when it is open or has failed; <see cref="State"/> tells which.</summary>
    Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers);

    /// <summary>Gives up a connection that isn't open yet as well.</summary>
    Task CloseAsync();

    Task SendTextAsync(string data);
}
