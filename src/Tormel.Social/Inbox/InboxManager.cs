namespace Tormel.Social.Inbox;

/// <summary>The inbox for screens: whatever goes wrong reads as an empty answer.</summary>
public static class InboxManager
{
    public static async Task<List<InboxItem>> GetInbox()
    {
        try
        {
            return await InboxService.GetInboxAsync();
        }
        catch (InboxOperationException)
        {
            return [];
        }
    }

    /// <summary>False when the server can't be told.</summary>
    public static async Task<bool> MarkAsRead(int inboxItemId)
    {
        try
        {
            await InboxService.MarkAsReadAsync(inboxItemId);
            return true;
        }
        catch (InboxOperationException)
        {
            return false;
        }
    }
}
