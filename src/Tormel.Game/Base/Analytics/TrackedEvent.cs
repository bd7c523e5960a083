/*
 * Joins an event's name and values with its time, and renders them as one line.
 */
namespace Tormel.Game.Base.Analytics;

/// <summary>An event as the local log keeps it.</summary>
public sealed record TrackedEvent(
    DateTime Time,
    string Name,
    IReadOnlyList<CorvaneParameter> Parameters
)
{
    /// <summary>
    /// The first value of that name, or null if there is none.
    /// </summary>
    public object? this[string parameter] =>
        Parameters.FirstOrDefault(value => value.ParameterName == parameter)?.Value;

    /// <summary>
    /// Trimming removes the space left when there are no values.
    /// </summary>
    public override string ToString() => $"{Name} {string.Join(' ', Parameters)}".TrimEnd();
}
