/*
 * Picks one context's components, event systems and cleanup systems out of all components and
 * sorts each list by its own rule. The listener components that the context's events bring along
 * join the component table and are sorted among the declared ones. The sorts are stable, so where
 * two keys are equal the order of the incoming components decides.
 */
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>A component as its context's table lists it.</summary>
readonly record struct TableRow(string Name, string Class);

/// <summary>What a context lists in a fixed order. Most edits of a component leave it alone.</summary>
sealed record ContextTables(
    string Context,
    EquatableArray<TableRow> Components,
    EquatableArray<string> EventSystems,
    EquatableArray<string> CleanupSystems
)
{
    public static ContextTables Of(
        string context,
        IEnumerable<ComponentModel> all,
        TableOrder order
    )
    {
        var declared = all.Where(component => component.Contexts.Contains(context)).ToList();
        // Kept as a list because it is read twice, for the listener components and for the event
        // systems.
        var events = declared.SelectMany(component => component.EventsIn(context)).ToList();
        var components = declared.Concat(events.Select(@event => @event.ListenerComponent));
        // For events the name only breaks ties: a system with priority 1 stands before one with
        // priority 2, whatever their components are called.
        return new ContextTables(
            context,
            new(
                components
                    .OrderBy(component => component.Class, order)
                    .Select(component => new TableRow(component.Name, component.Class))
            ),
            new(
                events
                    .OrderBy(@event => @event.Declared.Priority)
                    .ThenBy(@event => @event.Component.Name, order)
                    .Select(@event => @event.System)
            ),
            new(
                declared
                    .SelectMany(component => component.CleanupsIn(context))
                    .OrderBy(cleanup => cleanup.Declared.Order)
                    .Select(cleanup => cleanup.System)
            )
        );
    }
}
