namespace Tormel.Game.Base.Saves;

/// <summary>
/// The component is remembered: it is there with its last value before any feature starts, and every change is saved in the
/// step in which it happens. For unique components with one field or none.
/// </summary>
/// <param name="key">The name of the value in the saved game. It never changes.</param>
/// <param name="fallback">The value at the very first start.</param>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SavedAttribute(string key, object? fallback = null) : Attribute
{
    public string Key { get; } = key;
    public object? Fallback { get; } = fallback;

    /// <summary>Nobody carries the component until it has a value.</summary>
    public bool IsOptional { get; init; }
}
