/*
 * Builds one row for each component of a context by reflection and has Table compare the rows with
 * components.tsv. The theory runs once per context name; CleanupsOf collects the cleanup systems
 * first, then RowOf puts each row together with the help of PrefixOf, CleanupOf and KeyOf. The
 * cells must keep the order of the file's columns, because whole rows are compared as text.
 */
using System.Reflection;
using Tormel.Entities;
using Xunit;

namespace Tormel.Tests.World;

/// <summary>What is generated from the component classes, against the table of what there must be.</summary>
public class ComponentTableTests
{
    public static TheoryData<string> Contexts =>
        [.. new Contexts().allContexts.Select(context => context.Name)];

    [Theory]
    [MemberData(nameof(Contexts))]
    public void A_context_has_the_components_of_the_table(string name)
    {
        var contexts = new Contexts();
        var context = contexts.allContexts.Single(context => context.Name == name);
        var cleanups = CleanupsOf(context, contexts);

        // A component's number is its place in both ComponentTypes and ComponentNames, so the rows
        // come in that order and a changed order fails as well.
        Table.Check(
            "components.tsv",
            name,
            context.ComponentTypes.Select((_, number) => RowOf(context, number, cleanups))
        );
    }

    static string RowOf(Context context, int number, List<string> cleanups)
    {
        var type = context.ComponentTypes[number];
        var component = context.ComponentNames[number];
        // Only the first letter changes: ClickedBlock becomes clickedBlock.
        var accessor = char.ToLowerInvariant(component[0]) + component[1..];
        var fields = type.GetFields();
        // A generic base class marks a listener. This is asked before the fields are counted,
        // because a listener with fields would otherwise pass for data.
        var isListener = type.BaseType!.IsGenericType;
        return Table.Row(
            context.Name,
            component,
            type.FullName,
            isListener ? "listener"
                : fields.Length > 0 ? "data"
                : "flag",
            fields.Length > 0 ? "" : PrefixOf(context, component, accessor),
            string.Join(
                "; ",
                fields.Select(field => $"{TypeNames.Of(field.FieldType)} {field.Name}")
            ),
            context.GetType().GetProperty(accessor + "Entity") != null ? "unique" : "",
            CleanupOf(context, component, cleanups),
            KeyOf(context, component, fields)
        );
    }

    /// <summary>The accessor of a flag is a word and the flag's name, or the name alone.</summary>
    static string PrefixOf(Context context, string component, string accessor)
    {
        // A flag ClickedBlock with a bool property isClickedBlock gives "is", and one whose
        // property is just its own name gives "-". Single throws if no prefix fits or more than
        // one does.
        var entity = typeof(Contexts).Assembly.GetType(context.Name + "Entity")!;
        return entity.GetProperty(accessor) != null
            ? "-"
            : new[] { "is", "has", "was", "are", "show" }.Single(prefix =>
                entity.GetProperty(prefix + component)?.PropertyType == typeof(bool)
            );
    }

    static List<string> CleanupsOf(Context context, Contexts contexts)
    {
        var type = typeof(Contexts).Assembly.GetType(context.Name + "CleanupSystems");
        // A context without such a class has nothing to clean up, which leaves its cleanup cells
        // empty.
        if (type == null)
            return [];
        var systems = (Feature)Activator.CreateInstance(type, contexts)!;
        systems.Commit();
        // The order is kept, because CleanupOf writes each system's place into the table.
        return [.. systems.CleanupSystems.Select(system => system.GetType().Name)];
    }

    static string CleanupOf(Context context, string component, List<string> cleanups)
    {
        // IndexOf gives -1 for a missing name, so adding 1 makes 0 mean "none" and lets places
        // count from 1. The third system in the list gives "destroy 3".
        var destroys = cleanups.IndexOf($"Destroy{component}{context.Name}System") + 1;
        var removes = cleanups.IndexOf($"Remove{component}{context.Name}System") + 1;
        return destroys > 0 ? $"destroy {destroys}"
            : removes > 0 ? $"remove {removes}"
            : "";
    }

    /// <summary>
    /// A look-up belongs to a component if its name ends in With and the component's name and it
    /// takes this context and one key. The key's field is the one with the parameter's name,
    /// whatever the case. GetEntityWith makes it a primary key, other names a multi key. A method
    /// with two keys has three parameters and is passed over.
    /// </summary>
    static string KeyOf(Context context, string component, FieldInfo[] fields)
    {
        var lookUps = typeof(ContextsExtensions)
            .GetMethods()
            .Where(method =>
                method.Name.EndsWith("With" + component, StringComparison.Ordinal)
                && method.GetParameters() is [var first, _]
                && first.ParameterType == context.GetType()
            );
        return string.Join(
            ' ',
            from method in lookUps
            from field in fields
            where
                field.Name.Equals(
                    method.GetParameters()[1].Name,
                    StringComparison.OrdinalIgnoreCase
                ) && IsGenerated(component)
            select (
                method.Name.StartsWith("GetEntityWith", StringComparison.Ordinal)
                    ? "primary "
                    : "multi "
            ) + field.Name
        );
    }

    /// <summary>
    /// Look-ups of these two get no key cell. The prefix global:: is needed because Contexts alone
    /// means the property of this class here.
    /// </summary>
    static bool IsGenerated(string component) =>
        component
            is not (
                nameof(global::Contexts.Orientation)
                or nameof(global::Contexts.ColorObjective)
            );
}
