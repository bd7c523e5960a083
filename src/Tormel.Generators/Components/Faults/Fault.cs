using Microsoft.CodeAnalysis;

namespace Tormel.Generators.Components.Faults;

/// <summary>A mistake in a declaration: what is wrong, and what to do about it.</summary>
readonly record struct Fault(SourcePlace Place, string Message)
{
    static readonly DiagnosticDescriptor Rule = new(
        "ENTITY001",
        "Component is declared wrongly",
        "{0}",
        "Entities",
        DiagnosticSeverity.Error,
        isEnabledByDefault: true
    );

    public Diagnostic Diagnostic => Diagnostic.Create(Rule, Place.Location, Message);
}
