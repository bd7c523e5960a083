namespace Tormel.Generators.Configs;

/// <summary>A module with the full names of its record's interface and class.</summary>
readonly struct ConfigNames(string module, string @interface, string @class)
    : IEquatable<ConfigNames>
{
    public string Module { get; } = module;
    public string Interface { get; } = @interface;
    public string Class { get; } = @class;

    public bool Equals(ConfigNames other) =>
        Module == other.Module && Interface == other.Interface && Class == other.Class;

    public override bool Equals(object? obj) => obj is ConfigNames other && Equals(other);

    public override int GetHashCode() => Module.GetHashCode();
}
