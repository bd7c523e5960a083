using System.Runtime.InteropServices;

namespace Tormel.Engine.Storage;

/// <summary>The folder in which the game keeps all that belongs to the player: saved game, log and own values.</summary>
public sealed class PlayerFolder : IDisposable
{
    /// <summary>Where the system keeps such folders.</summary>
    public static string Default =>
        Path.Combine(
            Environment.GetFolderPath(
                Environment.SpecialFolder.LocalApplicationData,
                Environment.SpecialFolderOption.DoNotVerify
            ),
            "Tormel"
        );

    readonly string folder;
    readonly FileStream? inUse;
    readonly PosixSignalRegistration? tooLong = OutliveLongFiles();

    public FileStore Store { get; }
    public LogFile Log { get; }

    /// <summary>
    /// Where nothing can be written the game is played all the same: the store tells the player that nothing is kept.
    /// </summary>
    /// <exception cref="StoreException">The saved game is in use or can't be read; the message says so in one sentence.</exception>
    public PlayerFolder(string folder)
    {
        this.folder = folder;
        inUse = Take(Path.Combine(folder, "in-use"));
        Log = new LogFile(Path.Combine(folder, "log.txt"));
        try
        {
            Store = new FileStore(folder, Log.GiveRoom);
        }
        catch
        {
            Log.Dispose();
            inUse?.Dispose();
            tooLong?.Dispose();
            throw;
        }
    }

    /// <summary>The text of a file that the player may put there; null without one that can be read.</summary>
    public string? ReadText(string name)
    {
        var file = Path.Combine(folder, name);
        try
        {
            return File.Exists(file) ? File.ReadAllText(file) : null;
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            Engine.Log.Warn($"{name} is left out: {error.Message}");
            return null;
        }
    }

    public void Dispose()
    {
        Store.Dispose();
        Log.Dispose();
        inUse?.Dispose();
        tooLong?.Dispose();
    }

    /// <summary>
    /// A system that limits the length of files ends a program that reaches it, unless it answers the signal: then writing fails,
    /// as on a full disk.
    /// </summary>
    static PosixSignalRegistration? OutliveLongFiles()
    {
        const int FileSizeSignal = 25;
        return OperatingSystem.IsWindows()
            ? null
            : PosixSignalRegistration.Create((PosixSignal)FileSizeSignal, static signal =>
                signal.Cancel = true
            );
    }

    /// <summary>Two games on one saved game would each undo what the other saved.</summary>
    static FileStream? Take(string file)
    {
        try
        {
            Directory.CreateDirectory(Path.GetDirectoryName(file)!);
            return new FileStream(file, FileMode.Create, FileAccess.Write, FileShare.None);
        }
        catch (IOException error) when (DiskError.IsInUse(error))
        {
            throw new StoreException(
                StoreObstacle.InUse,
                $"Tormel is already running with the saved game in {Path.GetDirectoryName(file)}."
            );
        }
        catch (Exception error) when (DiskError.IsRefusal(error))
        {
            // Nobody can save here, so nobody undoes anything.
            return null;
        }
    }
}
