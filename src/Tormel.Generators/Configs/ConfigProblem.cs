using Microsoft.CodeAnalysis;

namespace Tormel.Generators.Configs;

/// <summary>Why a value can't be part of a record, told at the line that declares it.</summary>
sealed class ConfigProblem(Location place, string message)
{
    public ConfigProblem(ISymbol symbol, string message)
        : this(symbol.Locations.Length > 0 ? symbol.Locations[0] : Location.None, message) { }

    public string Message { get; } = message;
    public Location Place { get; } = place;
}
