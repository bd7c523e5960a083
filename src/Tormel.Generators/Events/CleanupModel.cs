using Tormel.Generators.Components;

namespace Tormel.Generators.Events;

/// <summary>A clean-up as its component declares it, for one context or for all of its contexts.</summary>
readonly record struct DeclaredCleanup(bool DestroysEntity, int Order, string? Context);

/// <summary>The end of a component that lasts for one frame.</summary>
sealed record CleanupModel(ComponentModel Component, string Context, DeclaredCleanup Declared)
{
    public string System =>
        (Declared.DestroysEntity ? "Destroy" : "Remove") + Component.Name + Context + "System";

    public string Write() =>
        $$"""
            public sealed class {{System}}(global::Contexts contexts)
                : global::Tormel.Entities.{{(
                Declared.DestroysEntity ? "DestroyEntity" : "RemoveComponent"
            )}}System<global::{{Context}}Entity>(
                    contexts.{{Text.Names.LowerFirst(Context)}},
                    global::{{Context}}Matcher.{{Component.Name}}
                );


            """;
}
