using System.Collections;
using System.Diagnostics.CodeAnalysis;
using System.Text.Encodings.Web;
using System.Text.Json;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Tormel.Engine.Storage;

/// <summary>
/// Records kept as JSON text in the store: public fields and settable properties. A damaged text is put aside under
/// its key + ".bad" and reads as absent, so one bad record never stops the game.
/// </summary>
public static class SafeJson
{
    static readonly JsonSerializerOptions Options = new()
    {
        IncludeFields = true,
        IgnoreReadOnlyProperties = true,
        Encoder = JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
        NumberHandling = JsonNumberHandling.AllowNamedFloatingPointLiterals,
        TypeInfoResolver = new DefaultJsonTypeInfoResolver { Modifiers = { DropHoles, KeepLists } },
    };

    /// <summary>Whoever goes through a list doesn't expect to find nothing in it.</summary>
    static void DropHoles(JsonTypeInfo type)
    {
        if (type.Kind == JsonTypeInfoKind.Enumerable && typeof(IList).IsAssignableFrom(type.Type))
            type.OnDeserialized = static list => DropHoles((IList)list);
    }

    static void DropHoles(IList list)
    {
        for (var i = list.Count - 1; i >= 0 && !list.IsFixedSize; i--)
            if (list[i] == null)
                list.RemoveAt(i);
    }

    /// <summary>A list that a damaged record lacks stays empty: what is left of the record still counts.</summary>
    static void KeepLists(JsonTypeInfo type)
    {
        foreach (var property in type.Properties)
            if (
                property is { IsSetNullable: false, Set: { } set }
                && typeof(IList).IsAssignableFrom(property.PropertyType)
            )
                property.Set = (record, list) =>
                {
                    if (list != null)
                        set(record, list);
                };
    }

    /// <param name="options">For records whose form others have laid down.</param>
    public static bool Read<T>(
        string key,
        [NotNullWhen(true)] out T? value,
        JsonSerializerOptions? options = null
    ) => Read(Host.Current.Store, key, out value, options);

    public static bool Read<T>(
        IStore store,
        string key,
        [NotNullWhen(true)] out T? value,
        JsonSerializerOptions? options = null
    )
    {
        var text = store.GetString(key);
        if (TryParse(text, out value, options))
            return true;
        if (text == "")
            return false;
        Log.Error($"The saved record \"{key}\" is damaged and was put aside");
        store.SetString(key + ".bad", text);
        store.Delete(key);
        return false;
    }

    public static void Write<T>(string key, T value, JsonSerializerOptions? options = null) =>
        Host.Current.Store.SetString(key, JsonSerializer.Serialize(value, options ?? Options));

    /// <summary>The same for a record that changes with every tap; this one may never change again.</summary>
    public static void WriteLater<T>(string key, T value) =>
        Host.Current.Store.SetLater(key, () => JsonSerializer.Serialize(value, Options));

    public static string ToText<T>(T value) => JsonSerializer.Serialize(value, Options);

    public static bool TryParse<T>(
        string text,
        [NotNullWhen(true)] out T? value,
        JsonSerializerOptions? options = null
    )
    {
        value = default;
        if (text == "")
            return false;
        try
        {
            value = JsonSerializer.Deserialize<T>(text, options ?? Options);
            return value != null;
        }
        catch (JsonException)
        {
            return false;
        }
    }
}
