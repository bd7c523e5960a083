using System.Buffers;

namespace Tormel.Engine.Storage;

/// <summary>
/// Writes the saved game on a thread of its own, so that a slow disk never holds up a frame. What comes while it
/// writes goes out together with the next file. A disk that refuses is asked again after growing pauses.
/// </summary>
sealed class StoreWriter : IDisposable
{
    static readonly TimeSpan Rest = TimeSpan.FromSeconds(0.25);
    static readonly TimeSpan LongestPause = TimeSpan.FromSeconds(60);

    readonly StoreFiles files;
    readonly Action makeRoom;
    readonly Dictionary<string, object> written;
    readonly object gate = new();
    readonly List<KeyValuePair<string, object?>> inbox = [];
    readonly ArrayBufferWriter<byte> text = new();
    Thread? thread;
    StoreTrouble trouble;
    bool isWaiting;
    bool isEnding;
    int attempts;
    int lastRefused;
    int awaited;
    bool wasTold;

    /// <param name="makeRoom">Gives up what is worth less than the saved game when the disk is full.</param>
    public StoreWriter(StoreFiles files, Dictionary<string, object> values, Action makeRoom)
    {
        this.files = files;
        this.makeRoom = makeRoom;
        written = new(values, StringComparer.Ordinal);
    }

    public void Write(Dictionary<string, object?> changes)
    {
        lock (gate)
        {
            inbox.AddRange(changes);
            isWaiting = true;
            if (thread == null)
            {
                thread = new Thread(Run) { IsBackground = true, Name = "save" };
                thread.Start();
            }
            Monitor.PulseAll(gate);
        }
    }

    /// <summary>Waits for everything handed over so far; gives up after one refusal of the disk.</summary>
    public bool Flush()
    {
        lock (gate)
        {
            if (!isWaiting)
                return true;
            // One that is under way may be refused for what is no longer so.
            awaited = attempts + 1;
            Monitor.PulseAll(gate);
            while (isWaiting && lastRefused < awaited)
                Monitor.Wait(gate);
            return !isWaiting;
        }
    }

    public StoreTrouble TakeTrouble()
    {
        lock (gate)
        {
            var told = trouble;
            trouble = StoreTrouble.None;
            return told;
        }
    }

    public void Dispose()
    {
        Flush();
        lock (gate)
        {
            isEnding = true;
            Monitor.PulseAll(gate);
        }
        thread?.Join();
    }

    void Run()
    {
        var pause = Rest;
        while (WaitForWork())
        {
            var isDone = TryWrite();
            lock (gate)
            {
                if (!isDone)
                    lastRefused = attempts;
                isWaiting = !isDone || inbox.Count > 0;
                if (isDone)
                    wasTold = false;
                else if (!wasTold)
                {
                    wasTold = true;
                    trouble = StoreTrouble.CannotWrite;
                }
                Monitor.PulseAll(gate);
                pause = isDone ? Rest : Min(pause * 2, LongestPause);
                PauseUnlessAwaited(pause);
            }
        }
    }

    bool WaitForWork()
    {
        lock (gate)
        {
            while (!isWaiting && !isEnding)
                Monitor.Wait(gate);
            if (isEnding)
                return false;
            attempts++;
            foreach (var (key, value) in inbox)
            {
                if (value == null)
                    written.Remove(key);
                else
                    written[key] = value;
            }
            inbox.Clear();
            return true;
        }
    }

    /// <summary>Whatever goes wrong here, the game plays on: an error must not leave this thread.</summary>
    bool TryWrite()
    {
        try
        {
            text.ResetWrittenCount();
            StoreFormat.Write(written, text);
            try
            {
                files.Write(text.WrittenSpan);
            }
            catch (Exception error) when (DiskError.IsFull(error))
            {
                makeRoom();
                files.Write(text.WrittenSpan);
            }
            return true;
        }
        catch (Exception error)
        {
            Log.Warn($"The game can't be saved at the moment: {error.Message}");
            return false;
        }
    }

    /// <summary>New changes also wake the gate, so it waits for the rest of the time again.</summary>
    void PauseUnlessAwaited(TimeSpan pause)
    {
        var end = Environment.TickCount64 + (long)pause.TotalMilliseconds;
        while (
            attempts >= awaited && !isEnding && end - Environment.TickCount64 is > 0 and var left
        )
            Monitor.Wait(gate, (int)left);
    }

    static TimeSpan Min(TimeSpan a, TimeSpan b) => a < b ? a : b;
}
