using Tormel.Engine.Input;

namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>
/// Developer tools on the left and the log on the right; the game between them goes on. F1 opens and closes it. Typing
/// looks for a tool, Enter uses the first one found.
/// </summary>
public sealed class DebugPanel
{
    const int Order = 2000;
    const float Margin = 24;

    static DebugPanel? open;

    readonly InterfaceRoot root = Host.Current.Interface.AddRoot(
        "developer",
        Order,
        RootArea.Window
    );

    readonly ToolList tools = new(Toggle);
    readonly ConsoleList log = new();

    static DebugPanel() => Statics.OnReset(static () => open = null);

    DebugPanel()
    {
        root.Put(Side(tools, atRight: false), Side(log, atRight: true));
        FitIntoWindow();
        Host.Current.Screen.Resized += FitIntoWindow;
        tools.Start();
    }

    /// <summary>A narrow window has no room beside the game, and none for the log.</summary>
    void FitIntoWindow()
    {
        var width = Math.Min(980, (Host.Current.Screen.Area.Width - Screen.ColumnWidth) / 2 - 8);
        tools.Width = Math.Max(760, width);
        log.Width = Math.Max(0, width);
        log.Active = width >= 500;
    }

    void Close()
    {
        Host.Current.Screen.Resized -= FitIntoWindow;
        root.Destroy();
    }

    /// <summary>Lets F1 open the panel from now on, and keeps the log for it.</summary>
    public static void ListenToKey(Host host)
    {
        _ = ConsoleLog.Instance;
        host.Scope.EveryStep(() =>
        {
            if (host.Keyboard.Pressed(Key.F1))
                Toggle();
        });
    }

    public static void Toggle()
    {
        if (open != null)
        {
            open.Close();
            open = null;
        }
        else
            open = new DebugPanel();
    }

    static Element Side(Element panel, bool atRight)
    {
        var x = atRight ? 1 : 0;
        panel.AnchorMin = new(x, 0);
        panel.AnchorMax = new(x, 1);
        panel.Pivot = new(x, 0.5f);
        panel.AnchoredPosition = new(atRight ? -Margin : Margin, 0);
        panel.Height = -2 * Margin;
        return panel;
    }
}
