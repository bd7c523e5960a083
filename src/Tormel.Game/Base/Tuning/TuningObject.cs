using System.Text.Json;

namespace Tormel.Game.Base.Tuning;

/// <summary>The named values of a record. A name that nobody asked for is a mistake, as is one that is missing.</summary>
public sealed class TuningObject
{
    readonly List<string> asked = [];
    readonly string file;
    readonly string place;
    readonly JsonElement element;
    TuningObject? usual;

    internal TuningObject(string file, string place, JsonElement element)
    {
        this.file = file;
        this.place = place;
        this.element = element;
    }

    /// <summary>What it doesn't name itself is taken from another.</summary>
    internal TuningObject Over(TuningObject others)
    {
        usual = others;
        return this;
    }

    public TuningValue this[string name] =>
        Optional(name) ?? throw new ContentException(file, $"\"{Place(name)}\" is missing.");

    /// <summary>Nothing when the name is absent or its value is null.</summary>
    public TuningValue? Optional(string name)
    {
        asked.Add(name);
        var other = usual?.Optional(name);
        return element.TryGetProperty(name, out var value) && value.ValueKind != JsonValueKind.Null
            ? new TuningValue(file, Place(name), value)
            : other;
    }

    internal void RefuseUnknownNames()
    {
        var met = new HashSet<string>(StringComparer.Ordinal);
        foreach (var property in element.EnumerateObject())
        {
            if (!asked.Contains(property.Name))
                throw new ContentException(
                    file,
                    $"there is no value called \"{Place(property.Name)}\"."
                );
            if (!met.Add(property.Name))
                throw new ContentException(file, $"\"{Place(property.Name)}\" stands there twice.");
        }
    }

    string Place(string name) => place == "" ? name : $"{place}.{name}";
}
