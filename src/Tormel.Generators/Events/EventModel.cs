using Tormel.Generators.Components;

namespace Tormel.Generators.Events;

/// <summary>An event as its component declares it.</summary>
readonly record struct DeclaredEvent(bool OnAnyEntity, bool WhenRemoved, int Priority);

/// <summary>An event of one context, with the names of all that belongs to it.</summary>
sealed record EventModel(ComponentModel Component, string Context, DeclaredEvent Declared)
{
    /// <summary>Components of several contexts need a name for each.</summary>
    public string Name => (Component.Contexts.Count > 1 ? Context : "") + OperationName;

    string OperationName =>
        Component.Words
        + (Declared.OnAnyEntity ? "Any" : "")
        + Component.Name.Substring(Component.Words.Length)
        + (Declared.WhenRemoved ? "Removed" : "");

    public string Operation => "On" + OperationName;

    public string Listener => $"I{Name}Listener";

    public string System => Name + "EventSystem";

    public bool PassesData => !Declared.WhenRemoved && !Component.IsFlag;

    /// <summary>The component that holds the listeners.</summary>
    public ComponentModel ListenerComponent =>
        new(
            Class: Name + "ListenerComponent",
            Name: Name + "Listener",
            Words: "",
            Contexts: new([Context]),
            Fields: new([
                new FieldModel(
                    "value",
                    $"global::System.Collections.Generic.List<global::{Listener}>"
                ),
            ]),
            IsUnique: false,
            FlagPrefix: "is",
            Events: default,
            Cleanups: default
        )
        {
            Listener = Listener,
        };
}
