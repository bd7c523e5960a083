/*
 * Holds one named event value as a whole number, a fraction or a text. The chosen constructor
 * fills one of three value properties and records the kind in ValueType, by which Value picks the
 * filled one. The implicit conversions let callers write tuples and widen int to long and float to
 * double, so three kinds are enough.
 */
using System.Globalization;

namespace Tormel.Game.Base.Analytics;

/// <summary>A named value of an event. A pair such as <c>("level", 4)</c> turns into one by itself.</summary>
public sealed class CorvaneParameter
{
    public string ParameterName { get; }
    public long LongValue { get; }
    public double DoubleValue { get; }
    public string StringValue { get; } = "";
    /// <summary>
    /// Must match the property that was filled: the other two keep 0 or an empty text.
    /// </summary>
    public ParameterDataType ValueType { get; }

    public CorvaneParameter(string name, long value)
    {
        ParameterName = name;
        LongValue = value;
        ValueType = ParameterDataType.Long;
    }

    public CorvaneParameter(string name, double value)
    {
        ParameterName = name;
        DoubleValue = value;
        ValueType = ParameterDataType.Double;
    }

    public CorvaneParameter(string name, string value)
    {
        ParameterName = name;
        StringValue = value;
        ValueType = ParameterDataType.String;
    }

    public object Value =>
        ValueType switch
        {
            ParameterDataType.Long => LongValue,
            ParameterDataType.Double => DoubleValue,
            _ => StringValue,
        };

    public static implicit operator CorvaneParameter((string Name, int Value) pair) =>
        new(pair.Name, (long)pair.Value);

    public static implicit operator CorvaneParameter((string Name, long Value) pair) =>
        new(pair.Name, pair.Value);

    /// <summary>
    /// Widening shows the float's rounding: 0.1f becomes about 0.100000001.
    /// </summary>
    public static implicit operator CorvaneParameter((string Name, float Value) pair) =>
        new(pair.Name, (double)pair.Value);

    public static implicit operator CorvaneParameter((string Name, double Value) pair) =>
        new(pair.Name, pair.Value);

    public static implicit operator CorvaneParameter((string Name, string Value) pair) =>
        new(pair.Name, pair.Value);

    /// <summary>
    /// The invariant culture keeps the decimal point the same on every system, as in "value=1.5".
    /// </summary>
    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"{ParameterName}={Value}");
}
