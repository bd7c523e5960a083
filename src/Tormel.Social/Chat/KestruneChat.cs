/*
 * Opens the game's chat connection with a signed address and seeks it again after a loss.
 * ConnectAsync is the way in for callers and for the retry loop alike; the client's status changes
 * come to HandleStatus, which starts that loop. The flags isConnecting and
 * IsAttemptingReconnection keep attempts and loops from overlapping.
 */
using Tormel.Engine;
using Tormel.Engine.Time;
using Tormel.Game.Base.Analytics;

namespace Tormel.Social.Chat;

/// <summary>The game's one connection to the chat. When it is lost, it is sought again a few times, ever more slowly.</summary>
public sealed class KestruneChat : Singleton<KestruneChat>
{
    const int MaxReconnectionAttempts = 5;
    const double LongestPause = 30;
    const double ConnectSeconds = 15;

    /// <summary>
    /// Set while an attempt runs; a second caller then gets the present state at once and doesn't
    /// wait for the outcome.
    /// </summary>
    bool isConnecting;

    /// <summary>
    /// The initializer of Client has run before this body, so there is something to subscribe to.
    /// </summary>
    public KestruneChat() => Client.ConnectionStatusChanged += HandleStatus;

    public ChatClient Client { get; } = new(new StageWebSocketClient());

    public bool IsAttemptingReconnection { get; private set; }

    public bool IsOpen => Client.ConnectionState == WebSocketState.Open;

    /// <summary>False without a server or a known player, when nobody answers, and while somebody else connects.</summary>
    public async Task<bool> ConnectAsync()
    {
        if (IsOpen || isConnecting)
            return IsOpen;
        var server = SocialServer.Current;
        var socialId = Social.Instance.GetPlayer().SocialId;
        if (server.ChatHost.Length == 0 || !server.CanSign || socialId.Length == 0)
        {
            Log.Info("chat: there is no server, or it isn't known who the player is");
            return false;
        }
        isConnecting = true;
        using var limit = Host.Current.Scope.Child("chat connection");
        // An attempt that hangs is ended by a disconnect after 15 seconds; the limit belongs to a
        // scope that ends with this method.
        limit.After(ConnectSeconds, () => Client.DisconnectAsync().FireAndForget(), unscaled: true);
        try
        {
            await Client.ConnectAsync(Address(server, socialId), socialId);
        }
        finally
        {
            // Cleared after a failure too, or no later attempt would get past the first check.
            isConnecting = false;
        }
        return IsOpen;
    }

    public override void Dispose()
    {
        Client.Dispose();
        base.Dispose();
    }

    static string Address(SocialServer server, string socialId)
    {
        var token = JwtHelper.GenerateJwtToken(
            AnalyticsSaves.PlayerId.Value,
            server.GameId,
            server.Secret,
            new DateTimeOffset(Host.Current.Clock.UtcNow).ToUnixTimeSeconds()
        );
        return $"{server.ChatHost}{SocialPaths.Chat}/ws/qv"
            + $"?social_id={Uri.EscapeDataString(socialId)}&token={token}";
    }

    void HandleStatus(bool isConnected, string reason)
    {
        Log.Info(isConnected ? "chat: connected" : $"chat: connection lost: {reason}");
        // A loss during an attempt starts no loop: whoever awaits ConnectAsync learns of it from
        // the result.
        if (!isConnected && !isConnecting && !IsAttemptingReconnection)
            Reconnect().FireAndForget();
    }

    async Task Reconnect()
    {
        IsAttemptingReconnection = true;
        try
        {
            for (var attempt = 1; attempt <= MaxReconnectionAttempts; attempt++)
            {
                // The pauses are 2, 4, 8, 16 and 30 seconds, the last cut down from 32: 60 in all,
                // besides the time the attempts take.
                await Host.Current.Scope.Delay(
                    Math.Min(LongestPause, 1 << attempt),
                    unscaled: true
                );
                if (await ConnectAsync())
                    return;
            }
            Log.Error("Max reconnection attempts reached. Stopping reconnection process.");
        }
        finally
        {
            IsAttemptingReconnection = false;
        }
    }
}
