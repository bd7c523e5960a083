/*
 * Writes source text that lets code handle entities of several contexts through one interface. The
 * interface gets a bool property for a flag, or the accessor and the has, Add, Replace and Remove
 * members for a component with data. Each context's entity class then gets a partial declaration
 * that names the interface, so the members themselves must come from another part of that class.
 */
namespace Tormel.Generators.Components;

/// <summary>Writes an interface for the entities of all contexts that a component belongs to.</summary>
static class SharedInterfaceWriter
{
    public static string Write(ComponentModel component)
    {
        var name = $"I{component.Name}Entity";
        // For a component 'Health' in the context 'Game' this gives 'partial class GameEntity :
        // global::IHealthEntity;'.
        var entities = component.Contexts.Select(context =>
            $"partial class {context}Entity : global::{name};\n"
        );
        return $$"""
            public interface {{name}}
            {
            {{(
                component.IsFlag
                    ? $"    bool {component.Accessor} {{ get; set; }}"
                    : Data(component)
            )}}
            }

            {{string.Concat(entities)}}

            """;
    }

    static string Data(ComponentModel component) =>
        $$"""
                global::{{component.Class}} {{component.Accessor}} { get; }
                bool has{{component.Name}} { get; }
                void Add{{component.Name}}({{component.Parameters}});
                void Replace{{component.Name}}({{component.Parameters}});
                void Remove{{component.Name}}();
            """;
}
