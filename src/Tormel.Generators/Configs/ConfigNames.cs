namespace Tormel.Generators.Configs;

/// <summary>A module with the full names of its record's interface and class.</summary>
readonly record struct ConfigNames(string Module, string Interface, string Class);
