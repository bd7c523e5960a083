using System.Globalization;
using System.Text.Json;

namespace Tormel.Game.Base.Tuning;

/// <summary>
/// Values from outside that replace those of the tuning files: texts by key, read tolerantly. What doesn't parse
/// changes nothing.
/// </summary>
public sealed class RemoteConfig
{
    public const string ShippedFile = "tuning/remote-values.json";

    static RemoteConfig? instance;

    readonly Dictionary<string, string> values = new(StringComparer.Ordinal);
    readonly HashSet<string> refused = new(StringComparer.Ordinal);

    static RemoteConfig() => Statics.OnReset(static () => instance = null);

    /// <summary>The values that ship with the game; start-up puts the player's own over them.</summary>
    public static RemoteConfig GetInstance()
    {
        if (instance != null)
            return instance;
        instance = new RemoteConfig();
        if (Host.Current.Content.Exists(ShippedFile))
            instance.Add(ShippedFile, Host.Current.Content.ReadText(ShippedFile));
        return instance;
    }

    /// <summary>Puts the values of a JSON text over those that are there. A damaged text adds nothing.</summary>
    public void Add(string name, string json)
    {
        try
        {
            using var document = JsonDocument.Parse(json);
            foreach (var entry in document.RootElement.EnumerateObject())
                if (entry.Value.ValueKind != JsonValueKind.Null)
                    values[entry.Name] = entry.Value.ToString();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warn($"{name} can't be read and changes nothing: {error.Message}");
        }
    }

    public string Get(string key, string fallback) => values.GetValueOrDefault(key, fallback);

    public bool GetBool(string key, bool fallback) =>
        Read(key, fallback, "true or false", static (text, out value) =>
            bool.TryParse(text, out value)
        );

    public int GetInt(string key, int fallback) =>
        Read(key, fallback, "a whole number", static (text, out value) =>
            int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value)
        );

    public float GetFloat(string key, float fallback) =>
        Read(key, fallback, "a number", static (text, out value) =>
            float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out value)
        );

    delegate bool Parser<T>(string text, out T value);

    T Read<T>(string key, T fallback, string wanted, Parser<T> parse)
    {
        if (!values.TryGetValue(key, out var text))
            return fallback;
        if (parse(text, out var value))
            return value;
        // Records read their values again and again; whoever wrote this one needs to hear of it once.
        if (refused.Add(key))
            Log.Warn(
                $"Remote value \"{key}\" should be {wanted}, not \"{text}\": it changes nothing."
            );
        return fallback;
    }
}
