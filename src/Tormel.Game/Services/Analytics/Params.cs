namespace Tormel.Game.Services.Analytics;

/// <summary>Values of an event about a level: at most eight texts, eight whole numbers and eight fractions.</summary>
public sealed class Params
{
    public const int MaxParameterCount = 8;

    readonly Dictionary<string, string> texts = [];
    readonly Dictionary<string, int> ints = [];
    readonly Dictionary<string, double> doubles = [];

    public static Params New => new();

    public string CustomData { get; private set; } = "";

    public Params Set(string key, string value) => Set(texts, key, value, "string");

    public Params Set(string key, int value) => Set(ints, key, value, "int");

    public Params Set(string key, double value) => Set(doubles, key, value, "double");

    public Params CustomString(string data)
    {
        CustomData = data;
        return this;
    }

    Params Set<T>(Dictionary<string, T> values, string key, T value, string kind)
    {
        if (values.Count < MaxParameterCount || values.ContainsKey(key))
            values[key] = value;
        else
            Host.Current.Settings.OnError(
                new InvalidOperationException(
                    $"You cannot set more than {MaxParameterCount} {kind} values for event parameters."
                )
            );
        return this;
    }
}
