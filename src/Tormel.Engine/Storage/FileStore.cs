namespace Tormel.Engine.Storage;

/// <summary>
/// The saved game on the disk. The game's thread only notes what changed; <see cref="StoreWriter"/> writes the file
/// beside it. A <see cref="Save"/> arrives whole or not at all.
/// </summary>
public sealed class FileStore : StoredValues, IDisposable
{
    readonly Dictionary<string, object?> changes = new(StringComparer.Ordinal);
    readonly StoreWriter writer;
    StoreTrouble trouble;

    /// <summary>Opens or begins the saved game in <paramref name="folder"/>.</summary>
    /// <param name="makeRoom">Called on any thread when the disk is full.</param>
    /// <exception cref="StoreException">The file is there but the system doesn't let the game read it.</exception>
    public FileStore(string folder, Action? makeRoom = null)
    {
        var files = new StoreFiles(folder);
        Values = files.Read(out trouble);
        writer = new StoreWriter(files, Values, makeRoom ?? (static () => { }));
    }

    public override void Save()
    {
        IsDirty = false;
        if (changes.Count == 0)
            return;
        writer.Write(changes);
        changes.Clear();
    }

    public override bool Flush() => writer.Flush();

    public override StoreTrouble TakeTrouble()
    {
        var told = trouble != StoreTrouble.None ? trouble : writer.TakeTrouble();
        trouble = StoreTrouble.None;
        return told;
    }

    protected override void OnChanged(string key, object? value) => changes[key] = value;

    /// <summary>Saves what is left and waits for it.</summary>
    public void Dispose()
    {
        Save();
        writer.Dispose();
    }
}
