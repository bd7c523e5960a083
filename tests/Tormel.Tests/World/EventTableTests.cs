/*
 * Creates the event systems of one context by name, commits them and turns each execute system
 * into a row for events.tsv. RowOf reads the row from the system's type, its trigger and its
 * listener interface, and Table.Check compares the rows in the order in which the systems run.
 */
using Tormel.Entities;
using Xunit;

namespace Tormel.Tests.World;

/// <summary>The order in which listeners hear of changes, against the table of what it must be.</summary>
public class EventTableTests
{
    [Theory]
    [InlineData("App")]
    [InlineData("Input")]
    [InlineData("GameState")]
    [InlineData("Audio")]
    [InlineData("Brisquell")]
    [InlineData("BrisquellTutorial")]
    [InlineData("Game")]
    [InlineData("GameMode")]
    [InlineData("BattlePass")]
    public void A_context_delivers_the_events_of_the_table(string context)
    {
        var type = typeof(Contexts).Assembly.GetType(context + "EventSystems")!;
        var feature = (Feature)Activator.CreateInstance(type, new Contexts())!;
        feature.Commit();

        var events = feature.ExecuteSystems.Select(system => RowOf(context, system));

        Table.Check("events.tsv", context, events);
    }

    static string RowOf(string context, ISystem system)
    {
        var name = system.GetType().Name[..^"EventSystem".Length];
        var declaration = system.GetType().BaseType!;
        // The second type argument is the listener interface, which must have exactly one method.
        var method = declaration.GetGenericArguments()[1].GetMethods().Single();
        dynamic trigger = ((dynamic)system).Trigger;
        // The matcher's text loses its wrapping, so "AllOf(X)" becomes "X". The first parameter is
        // left out of the last cell, as only the names of the values matter.
        return Table.Row(
            context,
            name,
            ((string)trigger.Matcher.ToString())["AllOf(".Length..^1],
            declaration.Name.StartsWith("Any", StringComparison.Ordinal) ? "any" : "self",
            trigger.Change == Change.Added ? "added" : "removed",
            method.Name,
            string.Join(' ', method.GetParameters().Skip(1).Select(parameter => parameter.Name))
        );
    }
}
