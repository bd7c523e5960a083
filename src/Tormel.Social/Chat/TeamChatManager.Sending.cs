/*
 * Sends what the player does to the team's channel and fetches older messages. Texts and help go
 * through Send, which checks them, waits for the server's acknowledgment and turns failures into
 * OnError and false. History goes another way: GetHistoryAsync puts a TaskCompletionSource into
 * the field history and asks without an acknowledgment, and HandleHistory completes it when the
 * messages come.
 */
using Tormel.Engine;

namespace Tormel.Social.Chat;

/// <summary>What the player does.</summary>
public sealed partial class TeamChatManager
{
    /// <summary>The message shows when the server sends it to all members, this one included.</summary>
    public Task SendTextMessageAsync(string text, CancellationToken token = default) =>
        Send(
            string.IsNullOrWhiteSpace(text) ? "Message cannot be empty" : null,
            "new_message",
            new { body = text },
            "Failed to receive acknowledgment from server",
            "Failed to send message",
            token
        );

    /// <summary>
    /// The least that can be asked for is 1; zero or less is refused before anything is sent.
    /// </summary>
    public Task RequestHelpAsync(int requested, CancellationToken token = default) =>
        Send(
            requested < 1 ? "Help request amount must be positive" : null,
            "request_help",
            new { requested },
            "Failed to receive acknowledgment for help request",
            "Failed to send help request",
            token
        );

    public async Task SendHelpAsync(string targetMessageId, CancellationToken token = default)
    {
        var hasArrived = await Send(
            targetMessageId.Length == 0 ? "Target message ID is required" : null,
            "send_help",
            new { target_message_id = targetMessageId },
            "Failed to receive acknowledgment for help",
            "Failed to send help",
            token
        );
        if (!hasArrived)
            return;
        // Remembered even when the message isn't in the list, because ToMessage consults these IDs
        // whenever it builds a message.
        helpedMessageIds.Add(targetMessageId);
        if (messages.Find(known => known.ID == targetMessageId) is not HelpMessage message)
            return;
        // Marked and told at once, without waiting for the server to send the changed message.
        message.Help();
        RaiseUpdate(message);
    }

    /// <summary>
    /// Older messages in the server's order, then those who want to join, for who leads the team. Empty while another
    /// such request runs.
    /// </summary>
    /// <exception cref="OperationCanceledException">It took more than ten seconds.</exception>
    public async Task<List<ChatMessage>> GetHistoryAsync(
        int limit = 100,
        string fromMessageId = "",
        CancellationToken token = default
    )
    {
        if (!CanSend)
        {
            Complain("Connection Error", "Not connected to chat");
            return [];
        }
        // The field stays set until the finally below, which is what turns away a second call.
        if (history != null)
            return [];
        // The timer and the token act on this local, not on the field, so they can cancel only
        // their own request.
        var answer = history = new TaskCompletionSource<List<ChatMessage>>();
        using var waiting = Host.Current.Scope.Child("chat history");
        using var cancelling = token.Register(() => answer.TrySetCanceled(token));
        waiting.After(HistorySeconds, () => answer.TrySetCanceled(), unscaled: true);
        try
        {
            // Started before the history is asked for, so that both requests run side by side; it
            // is awaited once the history is there.
            var requesters = GetRequesters();
            await chat.Client.SendMessageAsync(
                channel,
                "history_requested",
                new
                {
                    from_message_id = fromMessageId,
                    limit,
                    request_id = $"{Guid.NewGuid()}",
                },
                waitForAck: false,
                token
            );
            var found = await answer.Task;
            // Null, for members who don't lead, adds nobody. A request already in the list is used
            // again and keeps its ID, so the check below doesn't add it twice.
            foreach (var requester in await requesters ?? [])
                found.Add(FindRequest(requester) ?? NewRequest(requester));
            // Added without OnNewMessage, as the caller gets them as the result. That result also
            // holds the messages that were known before.
            messages.AddRange(
                found.Where(message => !messages.Exists(known => known.ID == message.ID))
            );
            return found;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // Only other failures become a complaint and an empty list; a cancellation, be it by
            // the time limit, the token or Dispose, reaches the caller.
            Complain("History Error", $"Failed to get message history: {error.Message}");
            return [];
        }
        finally
        {
            // Makes room for the next request however this one ended.
            history = null;
        }
    }

    void HandleHistory(string from, HistoryDeliveredPayload delivered)
    {
        // Without an open request the delivery is dropped, and TrySetResult does nothing if the
        // request was cancelled first. Join requests are left out because GetHistoryAsync adds the
        // open ones from the team service; OfType drops payloads that gave no message.
        if (from == channel)
            history?.TrySetResult([
                .. delivered
                    .Messages.Where(static payload =>
                        !payload.PayloadType.Equals(
                            "join_request",
                            StringComparison.OrdinalIgnoreCase
                        )
                    )
                    .Select(ToMessage)
                    .OfType<ChatMessage>(),
            ]);
    }

    /// <param name="mistake">What is wrong with the player's wish; nothing when all is well.</param>
    /// <returns>Whether the server has taken it.</returns>
    async Task<bool> Send(
        string? mistake,
        string type,
        object payload,
        string notTaken,
        string failed,
        CancellationToken token
    )
    {
        // The input is judged before the connection, so an empty text is called empty even when
        // offline.
        if (mistake != null)
        {
            Complain("Input Error", mistake);
            return false;
        }
        if (!CanSend)
        {
            Complain("Connection Error", "Not connected to chat");
            return false;
        }
        try
        {
            var ack = await chat.Client.SendMessageAsync(
                channel,
                type,
                payload,
                waitForAck: true,
                token
            );
            // No acknowledgment counts as not sent: the player is told, and SendHelpAsync then
            // marks nothing.
            if (ack == null)
                Complain("Send Error", notTaken);
            return ack != null;
        }
        catch (Exception error) when (error is not OperationCanceledException)
        {
            // A cancellation isn't complained of but goes on to the caller.
            Complain("Send Error", $"{failed}. Reason: {error.Message}");
            return false;
        }
    }
}
