/*
 * Compares the declarations of a project with its contexts and with each other. Of first reports
 * contexts that nobody declares, then looks in each declared context for names used twice and for
 * cleanups with the same order. The later checks walk the declared contexts, so an undeclared one
 * causes no further faults. Where declarations clash, the first keeps its claim and the later ones
 * are marked, so the order of the declarations decides who gets the fault.
 */
using Tormel.Generators.Events;

namespace Tormel.Generators.Components.Faults;

/// <summary>Finds the mistakes that show only when all components of a context are looked at together.</summary>
static class WorldFaults
{
    public static IEnumerable<Fault> Of(
        IReadOnlyCollection<string> contexts,
        IReadOnlyList<Declaration> declarations
    ) =>
        [
            .. declarations.SelectMany(declaration => OfContexts(contexts, declaration)),
            .. contexts.SelectMany(context => OfNames(context, declarations)),
            .. contexts.SelectMany(context => OfCleanups(context, declarations)),
        ];

    static IEnumerable<Fault> OfContexts(
        IReadOnlyCollection<string> contexts,
        Declaration declaration
    ) =>
        from context in declaration.Component.Contexts
        where !contexts.Contains(context)
        select new Fault(
            declaration.Place,
            $"'{declaration.Component.Class}' belongs to the context '{context}', which this project doesn't declare: "
                + $"write 'public sealed class {context}Attribute() : ContextAttribute(\"{context}\");', or name another context."
        );

    /// <summary>
    /// One dictionary per context, so the same name in two contexts is no clash. Components are
    /// entered before events, so when both want a name, the event is marked.
    /// </summary>
    static IEnumerable<Fault> OfNames(string context, IEnumerable<Declaration> declarations)
    {
        var first = new Dictionary<string, string>(StringComparer.Ordinal);
        var all = declarations
            .Where(declaration => declaration.Component.Contexts.Contains(context))
            .ToList();
        foreach (
            var (component, place) in all.Select(declaration =>
                (declaration.Component, declaration.Place)
            )
        )
            if (Taken(component.Name, $"'{component.Class}'", out var other))
                yield return new(
                    place,
                    $"'{component.Class}' and {other} are both called '{component.Name}' in {context}: rename one."
                );
        // An event takes the name with 'Listener' at its end: an event 'Health' clashes with a
        // component 'HealthListener', but not with a component 'Health'.
        foreach (
            var (@event, place) in all.SelectMany(declaration => EventsOf(declaration, context))
        )
            if (
                Taken(
                    @event.Name + "Listener",
                    $"an event of '{@event.Component.Class}'",
                    out var other
                )
            )
                yield return new(
                    place,
                    $"This event and {other} are both called '{@event.Name}' in {context}: rename a component, or remove one event."
                );

        // Enters a free name and returns false, or returns true with the earlier owner's
        // description, which goes into the message. The first owner is never replaced, so a third
        // claimant is told about the first, not the second.
        bool Taken(string name, string owner, out string other)
        {
            if (first.TryGetValue(name, out other))
                return true;
            first.Add(name, owner);
            return false;
        }
    }

    /// <summary>The same event twice on one component is told there.</summary>
    static IEnumerable<(EventModel, SourcePlace)> EventsOf(
        Declaration declaration,
        string context
    ) =>
        declaration
            .Component.EventsIn(context)
            .Zip(declaration.EventPlaces, (@event, place) => (@event, place))
            .GroupBy(pair => pair.@event.Name)
            .Select(same => same.First());

    /// <summary>
    /// Groups the cleanups of one context by their order and marks all but the first of a group.
    /// Three components with order 5 give two faults, and both name the first component.
    /// </summary>
    static IEnumerable<Fault> OfCleanups(string context, IEnumerable<Declaration> declarations) =>
        from declaration in declarations
        where declaration.Component.Contexts.Contains(context)
        from cleanup in declaration.Component.CleanupsIn(context)
        group (declaration, cleanup) by cleanup.Declared.Order into same
        from late in same.Skip(1)
        select new Fault(
            late.declaration.Place,
            $"'{late.declaration.Component.Class}' is cleaned up as number {same.Key} of {context}, "
                + $"but so is '{same.First().declaration.Component.Class}': give one of them another Order."
        );
}
