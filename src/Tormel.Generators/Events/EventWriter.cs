using Tormel.Generators.Text;

namespace Tormel.Generators.Events;

/// <summary>Writes an event's listener interface, the component that holds the listeners, and the system that tells them.</summary>
static class EventWriter
{
    public static string Write(EventModel @event)
    {
        var entity = $"global::{@event.Context}Entity";
        var matcher = $"global::{@event.Context}Matcher";
        var fields = @event.PassesData ? @event.Component.Fields : default;
        var parameters = string.Concat(
            fields.Select(data => $", {data.Type} {Names.Escaped(Names.LowerFirst(data.Name))}")
        );
        var arguments = string.Concat(fields.Select(data => $", data.{data.Member}"));
        var data = @event.PassesData
            ? $"\n        var data = (global::{@event.Component.Class})component;"
            : "";
        return $$"""
            public interface {{@event.Listener}} : global::Tormel.Entities.IListener
            {
                void {{@event.Operation}}({{entity}} entity{{parameters}});
            }

            public sealed class {{@event.ListenerComponent.Class}} : global::Tormel.Entities.ListenerComponent<global::{{@event.Listener}}>;

            public sealed class {{@event.System}}(global::Contexts contexts)
                : global::Tormel.Entities.{{(
                @event.Declared.OnAnyEntity ? "Any" : "Self"
            )}}EventSystem<{{entity}}, global::{{@event.Listener}}>(
                    contexts.{{Names.LowerFirst(@event.Context)}},
                    {{matcher}}.{{@event.Component.Name}}.{{(
                @event.Declared.WhenRemoved ? "Removed" : "Added"
            )}}(),
                    {{matcher}}.{{@event.Name}}Listener
                )
            {
                protected override void Tell(global::{{@event.Listener}} listener, {{entity}} entity, global::Tormel.Entities.IComponent component)
                {{{data}}
                    listener.{{@event.Operation}}(entity{{arguments}});
                }
            }


            """;
    }
}
