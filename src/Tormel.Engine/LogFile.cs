using System.Diagnostics;
using System.Globalization;
using Tormel.Engine.Storage;

namespace Tormel.Engine;

/// <summary>Writes the log to a file that never grows large; the one before it is kept beside it.</summary>
public sealed class LogFile : IDisposable
{
    const long MaxLength = 1_000_000;

    readonly Lock gate = new();
    readonly long start = Stopwatch.GetTimestamp();
    StreamWriter? writer;

    public string Path { get; }

    public LogFile(string path)
    {
        Path = path;
        Begin();
        Log.Written += Write;
    }

    public void Dispose()
    {
        Log.Written -= Write;
        lock (gate)
            End();
    }

    /// <summary>The disk is full, and the saved game needs the room more: begins again from nothing.</summary>
    public void GiveRoom()
    {
        lock (gate)
        {
            Begin();
            TryDelete(Previous);
        }
    }

    void Write(LogLevel level, string message)
    {
        var time = Stopwatch.GetElapsedTime(start);
        var line = string.Create(
            CultureInfo.InvariantCulture,
            $"[{(int)time.TotalMinutes:00}:{time.TotalSeconds % 60:00.000}][{level}] {message}"
        );
        lock (gate)
        {
            try
            {
                writer?.WriteLine(line);
                if (writer?.BaseStream.Length > MaxLength)
                    Begin();
            }
            catch (Exception error) when (DiskError.IsRefusal(error))
            {
                // A full disk must not stop the game from going on. Later lines may find room again.
            }
        }
    }

    string Previous => System.IO.Path.ChangeExtension(Path, ".previous.txt");

    static void TryDelete(string file)
    {
        try
        {
            File.Delete(file);
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // Then it has to stay.
        }
    }

    void End()
    {
        try
        {
            writer?.Dispose();
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // What is left in it finds no room on the disk.
        }
        writer = null;
    }

    void Begin()
    {
        try
        {
            End();
            if (File.Exists(Path))
                File.Move(Path, Previous, true);
            writer = new StreamWriter(Path) { AutoFlush = true };
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // The game goes on without a log.
        }
    }
}
