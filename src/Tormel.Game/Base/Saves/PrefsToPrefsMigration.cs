namespace Tormel.Game.Base.Saves;

/// <summary>Saved keys that got another name in a newer version: old name to new name, by kind of value.</summary>
public sealed record PrefsToPrefsMigration(
    Dictionary<string, string>? OldToNewInts,
    Dictionary<string, string>? OldToNewFloats,
    Dictionary<string, string>? OldToNewStrings
)
{
    /// <summary>Runs at every start; it changes nothing once the old names are gone.</summary>
    public void Migrate()
    {
        foreach (var (oldKey, newKey) in OldToNewInts ?? [])
            SavedKeys.RenameInt(oldKey, newKey);
        foreach (var (oldKey, newKey) in OldToNewFloats ?? [])
            SavedKeys.RenameFloat(oldKey, newKey);
        foreach (var (oldKey, newKey) in OldToNewStrings ?? [])
            SavedKeys.RenameString(oldKey, newKey);
    }
}
