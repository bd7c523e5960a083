namespace Tormel.Game.Base.Ads;

/// <summary>Pages that an advert leads to.</summary>
static class WebPage
{
    /// <summary>Only the web: an address from a file must not start anything else on the player's computer.</summary>
    public static void Open(string address)
    {
        if (
            Uri.TryCreate(address, UriKind.Absolute, out var page)
            && page.Scheme == Uri.UriSchemeHttps
        )
            Host.Current.Settings.Desktop.OpenPage(page);
    }
}
