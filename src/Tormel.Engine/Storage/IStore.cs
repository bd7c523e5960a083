namespace Tormel.Engine.Storage;

/// <summary>
/// What the game remembers: one file, one key space. Writing marks the store dirty, and <see cref="Save"/> puts it on
/// the disk. What is written without the mark goes along with the next save.
/// </summary>
public interface IStore
{
    bool IsDirty { get; }
    IEnumerable<string> Keys { get; }
    bool Has(string key);
    int GetInt(string key, int fallback = 0);
    float GetFloat(string key, float fallback = 0);
    string GetString(string key, string fallback = "");
    void SetInt(string key, int value, bool setDirty = true);
    void SetFloat(string key, float value, bool setDirty = true);
    void SetString(string key, string value, bool setDirty = true);

    /// <summary>
    /// For what changes often and is seldom read: the text is put together when it goes to the disk, maybe on another thread.
    /// </summary>
    void SetLater(string key, Func<string> text);
    void Delete(string key);
    void DeleteAll();

    /// <summary>Hands everything changed so far to the disk, as one piece, without waiting for it.</summary>
    void Save();

    /// <summary>Waits until what was saved is on the disk. False when the disk doesn't take it.</summary>
    bool Flush();

    /// <summary>Something the player should know, given out once.</summary>
    StoreTrouble TakeTrouble();
}

public enum StoreTrouble
{
    None,

    /// <summary>The saved game was damaged; the copy from just before is in use.</summary>
    Restored,

    /// <summary>The saved game was damaged and so was its copy; the game starts afresh.</summary>
    Lost,

    /// <summary>The disk is full or locked; the game goes on and keeps trying.</summary>
    CannotWrite,
}
