using System.Text;
using System.Text.Json;
using Tormel.Social.Chat;
using Xunit;

namespace Tormel.Tests.Social;

public sealed class ChatTests : IDisposable
{
    const string Channel = "team_7";

    readonly SocialBackend backend = new() { Answer = Answer };
    readonly SocialGame game;
    readonly List<string> told = [];

    public ChatTests() => game = new SocialGame(backend).LogIn();

    public void Dispose()
    {
        game.Dispose();
        backend.Dispose();
    }

    static SocialBackend.Reply Answer(SocialBackend.Request request) =>
        new(
            request.Line.Split('/')[^1] switch
            {
                "detail" =>
                    """{"team_id":"7","team_members":[{"social_id":"me","role":3},{"social_id":"new","role":0}]}""",
                "join_requests" => """[{"social_id":"new","player_info":{"player_name":"Newt"}}]""",
                _ => """{"player_name":"Ann","social_id":"me","team":{"team_id":"7"}}""",
            }
        );

    ChatGuest Guest => backend.Guests.Last();

    TeamChatManager Enter()
    {
        SynchronizationContext.SetSynchronizationContext(game.Host.MainThread);
        var chat = game.Get(TeamChatManager.GetCurrentTeamChatAsync())!;
        chat.OnError += (title, message) => told.Add($"{title}: {message}");
        chat.OnTextMessageReceived += text => told.Add($"{text.Sender.Name}: {text.Text}");
        chat.OnHelpMessageReceived += help => told.Add($"help {help.Max} {help.IsHelpedByMe}");
        chat.OnJoinRequestMessageReceived += join => told.Add($"join {join.RequestingPlayerName}");
        chat.OnMessageDelete += message => told.Add($"deleted {message.ID}");
        game.Until(() => Guest.Types.Contains("connect"));
        return chat;
    }

    void Expect(params string[] lines)
    {
        game.Until(() => told.Count >= lines.Length);
        Assert.Equal(lines, told);
        told.Clear();
    }

    static object Text(string id, string text, string name = "Bob") =>
        new
        {
            id,
            sender = "you",
            sender_name = name,
            payload_type = "TEXT",
            payload = new { text_message = text },
        };

    [Fact]
    public void The_ticket_into_the_chat_is_the_one_that_the_server_checks()
    {
        var parts = JwtHelper.GenerateJwtToken("u", "g", "secret", 1700000000).Split('.');
        Assert.Equal("lEPQ57tcUvrmnJnmSyxtSHhG1qsW_nB18OClObk1xJs", parts[2]);
        Assert.Equal(
            """{"sub":"u","iss":"g","iat":1700000000,"exp":1731104000}""",
            Encoding.UTF8.GetString(System.Buffers.Text.Base64Url.DecodeFromChars(parts[1]))
        );
        // Nothing in a name ends its text early.
        var odd = JwtHelper.GenerateJwtToken("u\",\"sub\":\"x", "g", "secret", 1).Split('.')[1];
        using var claims = JsonDocument.Parse(System.Buffers.Text.Base64Url.DecodeFromChars(odd));
        Assert.Equal("u\",\"sub\":\"x", claims.RootElement.GetProperty("sub").GetString());
    }

    [Fact]
    public void A_team_talks()
    {
        var chat = Enter();
        var request = backend.Requests.Last(r => r.Line.Contains("/ws/", StringComparison.Ordinal));
        Assert.StartsWith(
            "/chat_server/api/v1/ws/qv?social_id=me&token=ey",
            request.Line,
            StringComparison.Ordinal
        );
        Assert.Equal("Bearer me", request.Headers["Authorization"]);

        Guest.Say("Message_Created", Channel, Text("1", "hello"));
        Guest.Say("message_created", Channel, Text("1", "again"));
        Guest.Say("message_created", "team_8", Text("2", "elsewhere"));
        Guest.Say("message_updated", Channel, Text("1", "hello!", name: ""));
        Guest.Say(
            "message_created",
            Channel,
            new
            {
                id = "3",
                payload_type = "help_request",
                payload = new { help_request = new { requested = 3 } },
            }
        );
        Guest.Say(
            "message_created",
            Channel,
            new
            {
                id = "4",
                payload_type = "text",
                payload = new { text_message = (string?)null },
            }
        );
        Guest.Say("message_deleted", Channel, new { id = "1" });
        Guest.Say("denied", Channel, new { reason = "too fast" });
        Expect(
            "Bob: hello",
            "Unknown: hello!",
            "help 3 False",
            "deleted 1",
            "Request Denied: too fast"
        );

        Guest.Heard = frame => Guest.Acknowledge(frame);
        game.Get(chat.SendHelpAsync("3"));
        game.Get(chat.SendTextMessageAsync("hi"));
        Assert.Equal(
            "hi",
            Guest.Frames.Last().GetProperty("payload").GetProperty("body").GetString()
        );
        game.Get(chat.SendTextMessageAsync("  "));
        game.Get(chat.RequestHelpAsync(0));
        Expect(
            "help 3 True",
            "Input Error: Message cannot be empty",
            "Input Error: Help request amount must be positive"
        );
    }

    [Fact]
    public void Who_leads_the_team_sees_older_messages_and_who_wants_to_join()
    {
        var chat = Enter();
        Guest.Heard = _ =>
            Guest.Say(
                "acked",
                Channel,
                new
                {
                    payload_type = "HISTORY_delivered",
                    payload = new { messages = new[] { Text("1", "old"), Text("2", "older") } },
                }
            );
        var first = game.Get(chat.GetHistoryAsync());
        Assert.Equal(["1", "2"], first.Take(2).Select(message => message.ID));
        Assert.Equal("Newt", Assert.IsType<JoinRequestMessage>(first[2]).RequestingPlayerName);
        Assert.Same(first[2], game.Get(chat.GetHistoryAsync())[2]);

        Guest.Heard = null;
        var late = chat.GetHistoryAsync();
        Assert.Empty(game.Get(chat.GetHistoryAsync()));
        game.Until(() => Guest.Types.Count(static type => type == "history_requested") == 3);
        game.Host.Run(11);
        game.Until(() => late.IsCanceled);
    }

    [Fact]
    public void Only_who_is_meant_hears_of_being_let_in_or_sent_away()
    {
        var chat = Enter();
        Tormel.Social.Teams.TeamManager.OnTeamLeft += () => told.Add("left");
        Tormel.Social.Teams.TeamManager.OnTeamJoined += () => told.Add("joined");
        chat.OnPlayerKicked += () => told.Add("somebody left");
        object About(string what, string target) =>
            new
            {
                id = what + target,
                payload_type = what,
                payload = new Dictionary<string, object>
                {
                    [what] = new { target_social_id = target },
                },
            };
        Guest.Say("message_created", Channel, About("kick", "you"));
        Guest.Say("message_created", Channel, About("join_accept", "you"));
        Guest.Say("message_created", Channel, About("join_accept", "me"));
        Guest.Say("message_created", Channel, About("kick", "me"));
        Expect("somebody left", "joined", "somebody left", "left");

        Guest.Say("message_created", Channel, About("join_request", "you"));
        Expect("join Newt");
    }

    [Fact]
    public void What_the_server_does_not_take_in_ten_seconds_has_failed()
    {
        var chat = Enter();
        Guest.Heard = frame => Guest.Acknowledge(frame, "team_8");
        var sending = chat.SendTextMessageAsync("hi");
        game.Until(() => Guest.Types.Contains("new_message"));
        game.Host.Run(9.9);
        Assert.False(sending.IsCompleted);
        game.Host.Run(0.2);
        Expect("Send Error: Failed to send message. Reason: Server acknowledgment timed out");
    }

    /// <summary>Connected, but whatever is sent stays on its way.</summary>
    sealed class FullConnection : IWebSocketClient
    {
        public event Action? OnOpen;
        public event Action<string>? OnClose;
        public event Action<string>? OnError;
        public event Action<byte[]>? OnMessage;

        public WebSocketState State { get; private set; } = WebSocketState.Open;

        public Task ConnectAsync(string url, IReadOnlyDictionary<string, string> headers) =>
            Task.CompletedTask;

        public Task CloseAsync()
        {
            State = WebSocketState.Closed;
            return Task.CompletedTask;
        }

        public Task SendTextAsync(string data) => new TaskCompletionSource().Task;

        public void Dispose() => (OnOpen, OnClose, OnError, OnMessage) = (null, null, null, null);
    }

    [Fact]
    public void A_server_that_has_stopped_reading_holds_nobody_up()
    {
        using var client = new ChatClient(new FullConnection());
        var lost = "";
        client.ConnectionStatusChanged += (_, reason) => lost = reason;
        var sending = client.SendMessageAsync("team_7", "new_message", new { }, waitForAck: true);
        game.Host.Run(9.9);
        Assert.False(sending.IsCompleted);
        game.Host.Run(0.3);
        Assert.IsType<TimeoutException>(sending.Exception?.InnerException);
        Assert.Equal("The server takes no messages", lost);
        Assert.Equal(WebSocketState.Closed, client.ConnectionState);
    }

    [Fact]
    public void A_lost_connection_is_sought_ever_more_slowly_and_what_waited_goes_out_in_order()
    {
        Enter();
        var client = KestruneChat.Instance.Client;
        backend.Stop();
        game.Until(() => !KestruneChat.Instance.IsOpen);
        game.Get(client.SendMessageAsync(Channel, "new_message", new { body = "a" }, true));
        game.Get(client.SendMessageAsync(Channel, "new_message", new { body = "b" }, true));
        told.Clear();

        // The attempts themselves take hardly any of the game's time.
        foreach (var pause in new[] { 2, 4, 8, 16, 30 })
        {
            game.Host.Run(pause - 0.3);
            Assert.Empty(told);
            game.Host.Run(0.4);
            game.Until(() => told.Count > 0);
            Assert.StartsWith(
                "WebSocket Error: Connection Failed",
                told[0],
                StringComparison.Ordinal
            );
            told.Clear();
        }
        game.Until(() => !KestruneChat.Instance.IsAttemptingReconnection);
        Assert.EndsWith(
            "Max reconnection attempts reached. Stopping reconnection process.",
            game.Log[^1].Text,
            StringComparison.Ordinal
        );

        backend.Start();
        Assert.True(game.Get(KestruneChat.Instance.ConnectAsync()));
        game.Host.Run(0.2);
        game.Until(() => Guest.Frames.Count == 3);
        Assert.Equal(
            ["connect", "a", "b"],
            Guest.Frames.Select(frame =>
                frame.GetProperty("payload").TryGetProperty("body", out var body)
                    ? body.GetString()
                    : frame.GetProperty("type").GetString()
            )
        );

        // The server only restarts: the chat is back after two seconds.
        Guest.Close();
        game.Until(() => !KestruneChat.Instance.IsOpen);
        game.Host.Run(2.1);
        game.Until(() => Guest.Types.Contains("connect"));
    }

    [Fact]
    public void Long_messages_arrive_whole_and_endless_ones_end_the_connection()
    {
        Enter();
        var text = new string('x', 16000);
        var frame = JsonSerializer.SerializeToUtf8Bytes(
            new
            {
                type = "message_created",
                channel = Channel,
                payload = Text("1", text),
            }
        );
        Guest.Send(frame, piece: 8192);
        Expect($"Bob: {text}");
        Guest.Send(new byte[1100000], piece: 100000);
        game.Until(() => !KestruneChat.Instance.IsOpen);
    }
}
