using Tormel.Engine;

namespace Tormel.Social.Inbox;

/// <summary>The inbox is empty, or nobody can tell what is in it; the inner error says why.</summary>
public sealed class InboxOperationException(string message, Exception inner)
    : Exception(message, inner);

/// <summary>Reads what the server keeps for the player. What fails throws an <see cref="InboxOperationException"/>.</summary>
public static class InboxService
{
    /// <summary>In the server's order.</summary>
    public static async Task<List<InboxItem>> GetInboxAsync() =>
        (
            await Ask<InboxResponse>(
                SocialPaths.Inbox,
                new GetInboxRequest(),
                "Failed to retrieve inbox"
            )
        )?.Items
        ?? [];

    public static Task MarkAsReadAsync(int inboxItemId) =>
        Ask<NoRecord>(
            SocialPaths.InboxRead,
            new MarkAsReadRequest(inboxItemId),
            "Failed to mark inbox item as read"
        );

    static async Task<T?> Ask<T>(string path, SocialBaseData request, string failure)
    {
        var answer = await SocialRequests.Instance.Post<T>(
            path,
            request,
            SocialRequests.Timeout("inbox_base_timeout", 30)
        );
        if (answer.Error is not { } error)
            return answer.Data;
        Log.Error($"{failure}: {error}");
        throw new InboxOperationException(failure, new KestruneSocialException(error));
    }
}
