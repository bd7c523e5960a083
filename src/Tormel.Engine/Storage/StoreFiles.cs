using System.Diagnostics;

namespace Tormel.Engine.Storage;

/// <summary>
/// The files of a saved game. A new one is complete on the disk before it takes the place of the old one, which
/// stays as a copy; so whenever the power fails, one of them is whole.
/// </summary>
sealed class StoreFiles(string folder)
{
    const int DamagedFilesKept = 5;

    /// <summary>Virus scanners and cloud folders hold a file for moments.</summary>
    static readonly TimeSpan patience = TimeSpan.FromSeconds(2);

    readonly string current = Path.Combine(folder, "save.json");
    readonly string previous = Path.Combine(folder, "save.previous.json");
    readonly string next = Path.Combine(folder, "save.next.json");

    /// <exception cref="StoreException">
    /// The system doesn't let the game read a file that is there, or a later version wrote it. All files stay as they are.
    /// </exception>
    public Dictionary<string, object> Read(out StoreTrouble trouble)
    {
        trouble = StoreTrouble.None;
        var damaged = new List<string>();
        // Without a current file the game was stopped between two renames, and the next one is complete.
        foreach (var file in (string[])[current, next, previous])
        {
            if (!File.Exists(file))
                continue;
            if (ReadFile(file) is { } values)
            {
                if (PutAside(damaged))
                    trouble = StoreTrouble.Restored;
                return values;
            }
            // A half-written next file is what an ordinary crash leaves behind.
            if (file != next)
                damaged.Add(file);
        }
        if (PutAside(damaged))
            trouble = StoreTrouble.Lost;
        return new(StringComparer.Ordinal);
    }

    /// <summary>
    /// Null when it is damaged. One that can't be read at the moment is neither damaged nor missing: beginning anew or going
    /// on with an older one would cost the player what is in it.
    /// </summary>
    static Dictionary<string, object>? ReadFile(string file) => StoreFormat.Read(BytesOf(file));

    static byte[] BytesOf(string file)
    {
        var start = Stopwatch.GetTimestamp();
        while (true)
        {
            try
            {
                return File.ReadAllBytes(file);
            }
            catch (Exception error) when (DiskError.IsRefusal(error))
            {
                if (Stopwatch.GetElapsedTime(start) > patience)
                    throw new StoreException(
                        StoreObstacle.Unreadable,
                        $"The saved game can't be read. {error.Message}",
                        error
                    );
                Thread.Sleep(50);
            }
        }
    }

    public void Write(ReadOnlySpan<byte> text)
    {
        Directory.CreateDirectory(folder);
        using (var file = new FileStream(next, FileMode.Create, FileAccess.Write, FileShare.None))
        {
            file.Write(text);
            file.Flush(flushToDisk: true);
        }
        if (File.Exists(current))
            File.Move(current, previous, overwrite: true);
        File.Move(next, current, overwrite: true);
    }

    /// <summary>False if there was nothing to put aside.</summary>
    bool PutAside(List<string> files)
    {
        files.ForEach(PutAside);
        return files.Count > 0;
    }

    void PutAside(string file)
    {
        var number = 1;
        while (number < DamagedFilesKept && File.Exists(DamagedName(number)))
            number++;
        try
        {
            File.Move(file, DamagedName(number), overwrite: true);
            Log.Error($"{file} is damaged; kept as {DamagedName(number)}");
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // Another program holds it. Saving tries again and again, and says so.
            Log.Error($"{file} can't be read: {error.Message}");
        }
    }

    string DamagedName(int number) => Path.Combine(folder, $"save.damaged-{number}.json");
}
