/*
 * Builds the C# text of the partial classes that make a component usable in one context. Write
 * puts together an entity part, a matcher part and, for unique components, a context part, each in
 * a flag form or a data form depending on whether the component has fields. The helpers return
 * only members, already indented to fit between the braces that Write supplies. In these strings
 * double braces insert a value and single ones are output.
 */
using System.Text;

namespace Tormel.Generators.Components;

/// <summary>Writes what a component gives to the entities, matchers and context that it belongs to.</summary>
static class AccessorWriter
{
    public static string Write(ComponentModel component, string context)
    {
        // The component's number in its context: for Asset in Game this is
        // global::GameComponentsLookup.Asset.
        var index = $"global::{context}ComponentsLookup.{component.Name}";
        var text = new StringBuilder();
        text.Append(
            $$"""
            partial class {{context}}Entity
            {
            {{(component.IsFlag ? Flag(component, index) : Data(component, index))}}
            }

            partial class {{context}}Matcher
            {
                public static global::Tormel.Entities.Matcher<global::{{context}}Entity> {{component.Name}} =>
                    field ??= global::Tormel.Entities.Matcher<global::{{context}}Entity>.AllOf(global::{{context}}ComponentsLookup.componentNames, {{index}});
            }


            """
        );
        // A unique component can also be reached from the context: AppCanvas gives
        // appCanvasEntity, which is null while no entity has it.
        if (component.IsUnique)
            text.Append(
                $$"""
                partial class {{context}}Context
                {
                    public global::{{context}}Entity? {{component.LowerName}}Entity => SingleWith({{index}});
                {{(
                    component.IsFlag
                        ? UniqueFlag(component, index)
                        : UniqueData(component, context, index)
                )}}
                }


                """
            );
        return text.ToString();
    }

    /// <summary>
    /// A flag has no values, so one property reads and sets its presence.
    /// </summary>
    static string Flag(ComponentModel component, string index) =>
        $$"""
                public bool {{component.Accessor}}
                {
                    get => Has({{index}});
                    set => SetFlag({{index}}, value);
                }
            """;

    /// <summary>
    /// For a component Asset this gives asset, hasAsset, AddAsset, ReplaceAsset and RemoveAsset.
    /// Unsafe.As does no type check, so the index must belong to this very class.
    /// </summary>
    static string Data(ComponentModel component, string index)
    {
        var type = "global::" + component.Class;
        return $$"""
                public {{type}} {{component.Accessor}} => global::System.Runtime.CompilerServices.Unsafe.As<{{type}}>(Get({{index}}));
                public bool has{{component.Name}} => Has({{index}});

            {{Put("Add", component, index)}}

            {{Put("Replace", component, index)}}

                public void Remove{{component.Name}}() => RemoveComponent({{index}});{{Listeners(
                component,
                index
            )}}
            """;
    }

    /// <summary>
    /// Writes Add and Replace, which differ only in the verb and so in BeginAdd or BeginReplace.
    /// The generated method fills the record before it calls Tell, so that whoever is told finds
    /// the new values; with News.None it tells nobody.
    /// </summary>
    static string Put(string verb, ComponentModel component, string index)
    {
        // Each assignment brings its own line break, since the template puts them straight after
        // the cast. A field Value gives "component.Value = newValue;".
        var fields = string.Concat(
            component.Fields.Select(field =>
                $"\n        component.{field.Member} = {field.NewName};"
            )
        );
        return $$"""
                public void {{verb}}{{component.Name}}({{component.Parameters}})
                {
                    var change = Begin{{verb}}({{index}});
                    var component = global::System.Runtime.CompilerServices.Unsafe.As<global::{{component.Class}}>(change.Record);{{fields}}
                    if (change.News != global::Tormel.Entities.News.None)
                        Tell({{index}}, change.News);
                }
            """;
    }

    /// <summary>
    /// Adds overloads that take a single listener instead of the list. Removing the last one
    /// removes the component too, unless the caller passes false; otherwise Replace runs with the
    /// changed list, so the change is announced. The component must hold its list in a field named
    /// value.
    /// </summary>
    static string Listeners(ComponentModel component, string index) =>
        component.Listener is null
            ? ""
            : $$"""


                    public void Add{{component.Name}}(global::{{component.Listener}} value) => Replace{{component.Name}}(ListenersWith({{index}}, value));

                    public void Remove{{component.Name}}(global::{{component.Listener}} value, bool removeComponentWhenEmpty = true)
                    {
                        var listeners = {{component.Accessor}}.value;
                        listeners.Remove(value);
                        if (removeComponentWhenEmpty && listeners.Count == 0)
                            Remove{{component.Name}}();
                        else
                            Replace{{component.Name}}(listeners);
                    }
                """;

    /// <summary>
    /// The context's property is true while some entity has the flag.
    /// </summary>
    static string UniqueFlag(ComponentModel component, string index) =>
        $$"""
                public bool {{component.Accessor}}
                {
                    get => SingleWith({{index}}) is not null;
                    set => SetUniqueFlag({{index}}, value);
                }
            """;

    /// <summary>
    /// Lets the context be used as if it held the value itself. Reading or removing without an
    /// entity throws, while Replace makes one through Set. Set calls CheckUnique before
    /// CreateEntity, so a refusal leaves no empty entity behind. Remove destroys the whole entity,
    /// along with whatever other components it has.
    /// </summary>
    static string UniqueData(ComponentModel component, string context, string index)
    {
        var entity = component.LowerName + "Entity";
        return $$"""
                public global::{{component.Class}} {{component.Accessor}} => ({{entity}} ?? throw Absent({{index}})).{{component.Accessor}};
                public bool has{{component.Name}} => {{entity}} is not null;

                public global::{{context}}Entity Set{{component.Name}}({{component.Parameters}})
                {
                    CheckUnique({{index}});
                    var entity = CreateEntity();
                    entity.Add{{component.Name}}({{component.Arguments}});
                    return entity;
                }

                public void Replace{{component.Name}}({{component.Parameters}})
                {
                    if ({{entity}} is { } entity)
                        entity.Replace{{component.Name}}({{component.Arguments}});
                    else
                        Set{{component.Name}}({{component.Arguments}});
                }

                public void Remove{{component.Name}}() => ({{entity}} ?? throw Absent({{index}})).Destroy();
            """;
    }
}
