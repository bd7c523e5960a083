namespace Tormel.Game.Features.Skins.Saving;

/// <summary>Ids of skins, kept as one text with commas.</summary>
public sealed class SavedSkinList(string key)
{
    readonly Saved<string> saved = new(key, "");

    public string Key => key;

    public string[] Value
    {
        get => Read(saved.Value);
        set => saved.Value = string.Join(", ", value);
    }

    /// <summary>Ids that aren't among the changes stay as they are, also those of skins that no longer exist.</summary>
    public void Change(IEnumerable<(string Id, bool IsIn)> changes)
    {
        var ids = Value.ToList();
        foreach (var (id, isIn) in changes)
            if (!isIn)
                ids.Remove(id);
            else if (!ids.Contains(id))
                ids.Add(id);
        Value = [.. ids];
    }

    public static string[] Read(string list) =>
        list.Split(',', StringSplitOptions.RemoveEmptyEntries | StringSplitOptions.TrimEntries);
}
