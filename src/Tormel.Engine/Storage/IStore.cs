namespace Tormel.Engine.Storage;

/// <summary>
/// What the game remembers: one file, one key space. Writing marks the store dirty; <see cref="Save"/> puts it on
/// the disk.
/// </summary>
public interface IStore
{
    bool IsDirty { get; }
    IEnumerable<string> Keys { get; }
    bool Has(string key);
    int GetInt(string key, int fallback = 0);
    float GetFloat(string key, float fallback = 0);
    string GetString(string key, string fallback = "");
    void SetInt(string key, int value);
    void SetFloat(string key, float value);
    void SetString(string key, string value);
    void Delete(string key);
    void DeleteAll();
    void Save();
}
