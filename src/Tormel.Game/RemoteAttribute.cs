namespace Tormel.Game;

/// <summary>
/// The value can be changed from outside, under "Module_Property". For whole numbers, floats, flags and texts.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class RemoteAttribute(string? key = null) : Attribute
{
    /// <summary>The whole key, where it doesn't follow the rule.</summary>
    public string? Key { get; } = key;

    /// <summary>Stands before the property's name, instead of the module.</summary>
    public string? Prefix { get; init; }
}
