using System.Globalization;
using System.Text.Json;

namespace Tormel.Game.App.Tuning;

/// <summary>
/// Values from outside that replace those of the tuning files: texts by key, read tolerantly. What doesn't parse
/// changes nothing.
/// </summary>
public sealed class RemoteConfig
{
    public const string ShippedFile = "tuning/remote-values.json";

    static RemoteConfig? instance;

    readonly Dictionary<string, string> values = new(StringComparer.Ordinal);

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
                values[entry.Name] = entry.Value.ToString();
        }
        catch (Exception error) when (error is JsonException or InvalidOperationException)
        {
            Log.Warn($"{name} can't be read and changes nothing: {error.Message}");
        }
    }

    public string Get(string key, string fallback) => values.GetValueOrDefault(key, fallback);

    public bool GetBool(string key, bool fallback) =>
        bool.TryParse(values.GetValueOrDefault(key), out var value) ? value : fallback;

    public int GetInt(string key, int fallback) =>
        int.TryParse(
            values.GetValueOrDefault(key),
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out var value
        )
            ? value
            : fallback;

    public float GetFloat(string key, float fallback) =>
        float.TryParse(
            values.GetValueOrDefault(key),
            NumberStyles.Any,
            CultureInfo.InvariantCulture,
            out var value
        )
            ? value
            : fallback;
}
