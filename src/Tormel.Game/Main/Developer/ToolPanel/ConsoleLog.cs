namespace Tormel.Game.Main.Developer.ToolPanel;

/// <summary>The last lines of the log. A line that comes again and again is counted.</summary>
public sealed class ConsoleLog : IDisposable
{
    public sealed record Entry(LogLevel Level, string Message, string StackTrace, int Count);

    const int Capacity = 400;

    static ConsoleLog? instance;

    readonly Lock gate = new();
    readonly List<Entry> entries = [];

    static ConsoleLog() =>
        Statics.OnReset(static () =>
        {
            instance?.Dispose();
            instance = null;
        });

    ConsoleLog() => Log.Written += Add;

    /// <summary>Listens from the first call on.</summary>
    public static ConsoleLog Instance => instance ??= new ConsoleLog();

    /// <summary>Counts the changes.</summary>
    public int Version { get; private set; }

    public Entry[] Entries
    {
        get
        {
            lock (gate)
                return [.. entries];
        }
    }

    public void Clear()
    {
        lock (gate)
        {
            entries.Clear();
            Version++;
        }
    }

    public void Dispose() => Log.Written -= Add;

    void Add(LogLevel level, string text)
    {
        // Errors bring the way to where they happened, line by line.
        var end = text.IndexOf('\n');
        var (message, trace) = end < 0 ? (text, "") : (text[..end], text[(end + 1)..]);
        lock (gate)
        {
            if (
                entries is [.., var last]
                && (last.Level, last.Message, last.StackTrace) == (level, message, trace)
            )
                entries[^1] = last with { Count = last.Count + 1 };
            else
                entries.Add(new(level, message, trace, 1));
            if (entries.Count > Capacity)
                entries.RemoveAt(0);
            Version++;
        }
    }
}
