namespace Tormel.Engine.Storage;

/// <summary>The folder in which the game keeps all that belongs to the player: saved game, log and own values.</summary>
public sealed class PlayerFolder : IDisposable
{
    /// <summary>Where the system keeps such folders.</summary>
    public static string Default =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.Create
            ),
            "Tormel"
        );

    readonly string folder;
    readonly FileStream inUse;

    public FileStore Store { get; }
    public LogFile Log { get; }

    /// <exception cref="IOException">The folder can't be used; the message says why in one sentence.</exception>
    public PlayerFolder(string folder)
    {
        this.folder = folder;
        Directory.CreateDirectory(folder);
        inUse = Take(Path.Combine(folder, "in-use"));
        Log = new LogFile(Path.Combine(folder, "log.txt"));
        Store = new FileStore(folder);
    }

    /// <summary>The text of a file that the player may put there; null without one.</summary>
    public string? ReadText(string name)
    {
        var file = Path.Combine(folder, name);
        return File.Exists(file) ? File.ReadAllText(file) : null;
    }

    public void Dispose()
    {
        Store.Dispose();
        Log.Dispose();
        inUse.Dispose();
    }

    /// <summary>Two games on one saved game would each undo what the other saved.</summary>
    static FileStream Take(string file)
    {
        try
        {
            return new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
        }
        catch (IOException)
        {
            throw new IOException(
                $"Tormel is already running with the saved game in {Path.GetDirectoryName(file)}."
            );
        }
    }
}
