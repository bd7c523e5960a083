using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using Raylib_cs;
using Tormel.Engine;
using Tormel.Engine.Time;

namespace Tormel.Desktop.Window;

/// <summary>The player's own system.</summary>
public sealed class SystemDesktop : IDesktop
{
    volatile bool hasNetwork = true;

    /// <summary>Asking takes a while: it is done beside the start, and from then on the system tells of changes.</summary>
    public SystemDesktop() =>
        Task.Run(() =>
            {
                NetworkChange.NetworkAvailabilityChanged += (_, change) =>
                    hasNetwork = change.IsAvailable;
                hasNetwork = NetworkInterface.GetIsNetworkAvailable();
            })
            .FireAndForget();

    public bool HasNetwork => hasNetwork;

    public void Copy(string text)
    {
        if (Raylib.IsWindowReady())
            Raylib.SetClipboardText(text);
    }

    /// <summary>Only web pages: an address must never start a program.</summary>
    public void OpenPage(Uri page)
    {
        if (page.Scheme != Uri.UriSchemeHttps)
            return;
        try
        {
            using var browser = Process.Start(
                new ProcessStartInfo(page.AbsoluteUri) { UseShellExecute = true }
            );
        }
        catch (Win32Exception error)
        {
            Log.Warn($"No browser opened {page}: {error.Message}");
        }
    }
}
