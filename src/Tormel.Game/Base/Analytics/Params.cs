/*
 * Collects event values through chained Set calls, for Kestrune.Event to append after the level.
 * The public overloads turn key and value into a CorvaneParameter, and the private Set replaces or
 * adds it.
 */
namespace Tormel.Game.Base.Analytics;

/// <summary>Values of an event about a level: at most eight texts, eight whole numbers and eight fractions.</summary>
public sealed class Params
{
    public const int MaxParameterCount = 8;

    readonly List<CorvaneParameter> values = [];

    /// <summary>
    /// Each read makes a new, empty collection.
    /// </summary>
    public static Params New => new();

    public string CustomData { get; private set; } = "";

    internal IReadOnlyList<CorvaneParameter> Values => values;

    public Params Set(string key, string value) => Set((key, value), "string");

    public Params Set(string key, int value) => Set((key, value), "int");

    public Params Set(string key, double value) => Set((key, value), "double");

    public Params CustomString(string data)
    {
        CustomData = data;
        return this;
    }

    Params Set(CorvaneParameter value, string kind)
    {
        var sameKind = values.Where(other => other.ValueType == value.ValueType);
        // Name and kind must both match, so "a" as text and "a" as number stand side by side. A
        // replaced value keeps its place and is allowed even when its kind is full.
        var old = values.FindIndex(other =>
            other.ValueType == value.ValueType && other.ParameterName == value.ParameterName
        );
        // A ninth new name of one kind is dropped with an error in the log, and the chain goes on.
        if (old >= 0)
            values[old] = value;
        else if (sameKind.Count() < MaxParameterCount)
            values.Add(value);
        else
            Log.Error(
                $"You cannot set more than {MaxParameterCount} {kind} values for event parameters."
            );
        return this;
    }
}
