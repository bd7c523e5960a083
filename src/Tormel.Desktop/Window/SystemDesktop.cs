using System.ComponentModel;
using System.Diagnostics;
using System.Net.NetworkInformation;
using Raylib_cs;
using Tormel.Engine;

namespace Tormel.Desktop.Window;

/// <summary>The player's own system.</summary>
public sealed class SystemDesktop : IDesktop
{
    // Looking costs as much as a hundred steps of the game.
    const int NetworkMilliseconds = 5000;

    long nextLook;

    public bool HasNetwork
    {
        get
        {
            if (Environment.TickCount64 < nextLook)
                return field;
            nextLook = Environment.TickCount64 + NetworkMilliseconds;
            return field = NetworkInterface.GetIsNetworkAvailable();
        }
    }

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
