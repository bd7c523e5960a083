using System.ComponentModel;
using System.Text;
using Tormel.Game.Base.Developer;
using Tormel.Game.Main.Developer.ToolPanel;

namespace Tormel.Game.Main.Developer;

/// <summary>Takes the log out of the game.</summary>
[Category("Export Logs")]
public sealed class ExtraCheats : ICorvaneDebugOption
{
    const int RuleLength = 112;

    /// <summary>Writes the log to "logs.txt", beside the saved game.</summary>
    public void ExportLogs()
    {
        var folder = Path.GetDirectoryName(Host.Current.Settings.LogFile) ?? Path.GetTempPath();
        var path = Path.Combine(folder, "logs.txt");
        using (var file = new StreamWriter(path))
            file.Write(WriteLog());
        Log.Info("Log Saved at: " + path);
    }

    public void CopyLogs()
    {
        var text = WriteLog();
        Log.Info("Logs copied to the clipboard");
        Host.Current.Settings.Desktop.Copy(text);
    }

    [Category("Notifications")]
    public void ScheduleNotification30Seconds() =>
        NotificationsCheats.Schedule("test_notification30", 30);

    [Category("Notifications")]
    public void ScheduleNotification5Minutes() =>
        NotificationsCheats.Schedule("test_notification300", 300);

    static string WriteLog()
    {
        var text = new StringBuilder();
        foreach (var entry in ConsoleLog.Instance.Entries)
            text.Append('(')
                .Append(entry.Count)
                .Append(") [")
                .Append(entry.Level)
                .Append("]  -  ")
                .Append(entry.Message)
                .Append("\n\n---------- Stack Trace ----------\n\n")
                .Append(entry.StackTrace)
                .Append('\n')
                .Append('-', RuleLength)
                .Append("\n\n");
        return text.ToString();
    }
}
