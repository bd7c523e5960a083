using Tormel.Generators.Components.Faults;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>A component with where it stands. Edits above it move it, so nothing is generated from this.</summary>
sealed record Declaration(
    ComponentModel Component,
    SourcePlace Place,
    EquatableArray<SourcePlace> EventPlaces,
    EquatableArray<Fault> Faults
);
