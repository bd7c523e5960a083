using System.Diagnostics;
using System.IO.Compression;
using System.Text;

namespace Tormel.Game.Base.Loading;

/// <summary>
/// Measures the start-up: how long each step took, what it allocated and when each frame began. The whole picture
/// ends in the log as one compressed text, and once more in pieces for whoever copies it from a short window.
/// </summary>
public sealed class PerformanceService
{
    const int LineLength = 1000;

    readonly Stopwatch main = Stopwatch.StartNew();
    readonly Dictionary<Type, (long Started, long Garbage)> watches = [];
    readonly ProfilingSnapshot snapshot = new();

    public PerformanceService() => Log.Info("Performance Service Start");

    /// <summary>The last snapshot as JSON.</summary>
    public string Diagram { get; private set; } = "";

    public IReadOnlyList<ProfilingSnapshotItem> Items => snapshot.Items;

    public void StartWatch(Type type) =>
        watches.Add(type, (Stopwatch.GetTimestamp(), GC.GetTotalMemory(false)));

    /// <summary>Milliseconds since the watch of this type was started.</summary>
    public double StopWatch(Type type)
    {
        var (started, garbage) = watches[type];
        var duration = Stopwatch.GetElapsedTime(started).TotalMilliseconds;
        snapshot.Items.Add(
            new(
                GC.GetTotalMemory(false) - garbage,
                main.Elapsed.TotalMilliseconds - duration,
                duration,
                type.Name
            )
        );
        return duration;
    }

    public void SetFrame(long frame) =>
        snapshot.Frames.Add(new(frame, main.Elapsed.TotalMilliseconds));

    /// <summary>Writes the snapshot to the log and returns the milliseconds since the start.</summary>
    public long EndLoading()
    {
        snapshot.Duration = main.ElapsedMilliseconds;
        Diagram = snapshot.ToJson();
        var compressed = Compress(Diagram);
        Log.Info("Performance Service End:");
        Log.Info(compressed);
        foreach (var line in compressed.Chunk(LineLength))
            Log.Info(new string(line));
        return main.ElapsedMilliseconds;
    }

    public static string Compress(string text)
    {
        using var output = new MemoryStream();
        using (var gzip = new GZipStream(output, CompressionLevel.Fastest))
            gzip.Write(Encoding.UTF8.GetBytes(text));
        return Convert.ToBase64String(output.ToArray());
    }

    public static string Decompress(string text)
    {
        using var input = new MemoryStream(Convert.FromBase64String(text));
        using var reader = new StreamReader(new GZipStream(input, CompressionMode.Decompress));
        return reader.ReadToEnd();
    }
}
