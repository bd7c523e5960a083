/*
 * Sets up a Host with storage in memory and collects its errors and log lines in lists.
 * Log.Written is shared by the whole process, so the instance must be disposed.
 */
using Tormel.Engine;
using Tormel.Engine.Storage;

namespace Tormel.Library.Tests;

/// <summary>An empty game whose log and errors can be read.</summary>
sealed class LibraryGame : IDisposable
{
    public Host Host { get; }
    public List<Exception> Errors { get; } = [];
    public List<string> Lines { get; } = [];

    public LibraryGame()
    {
        Host = new(
            new()
            {
                Store = new MemoryStore(),
                ContentFolder = ".",
                OnError = Errors.Add,
            }
        );
        Log.Written += Read;
    }

    public void Dispose()
    {
        // Otherwise later games would still write into this one's lines.
        Log.Written -= Read;
        Host.Dispose();
    }

    void Read(LogLevel level, string line) => Lines.Add(line);
}
