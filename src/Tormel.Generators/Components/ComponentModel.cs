using Tormel.Generators.Events;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

enum IndexKind
{
    None,
    Multi,
    Primary,
}

sealed record FieldModel(string Name, string Type, IndexKind Index = IndexKind.None)
{
    /// <summary>As a parameter of Add and Replace.</summary>
    public string NewName => "new" + Names.UpperFirst(Name);

    /// <summary>In code, where a name like "event" needs its sign.</summary>
    public string Member => Names.Escaped(Name);
}

/// <summary>How a component's value is remembered.</summary>
/// <param name="Key">In code, with its quotation marks.</param>
/// <param name="Fallback">In code; empty = the type's own nothing.</param>
sealed record SavedValue(string Key, string Fallback, bool IsOptional);

/// <summary>All that is generated from a component, and nothing else.</summary>
/// <param name="Class">With its namespace.</param>
/// <param name="Name">The words of the namespace, then the class without "Component".</param>
/// <param name="Words">The words of the namespace alone.</param>
sealed record ComponentModel(
    string Class,
    string Name,
    string Words,
    EquatableArray<string> Contexts,
    EquatableArray<FieldModel> Fields,
    bool IsUnique,
    string FlagPrefix,
    EquatableArray<DeclaredEvent> Events,
    EquatableArray<DeclaredCleanup> Cleanups
)
{
    /// <summary>The key under which the value is remembered, if it is.</summary>
    public SavedValue? Saved { get; init; }

    /// <summary>What the list of a listener component holds.</summary>
    public string? Listener { get; init; }

    public bool IsFlag => Fields.Count == 0;

    public string LowerName => Names.LowerFirst(Name);

    /// <summary>The property of the component, in code.</summary>
    public string Accessor =>
        Names.Escaped(IsFlag && FlagPrefix.Length > 0 ? FlagPrefix + Name : LowerName);

    public string Parameters =>
        string.Join(", ", Fields.Select(data => $"{data.Type} {data.NewName}"));

    public string Arguments => string.Join(", ", Fields.Select(data => data.NewName));

    public IEnumerable<EventModel> EventsIn(string context) =>
        Events.Select(declared => new EventModel(this, context, declared));

    public IEnumerable<CleanupModel> CleanupsIn(string context) =>
        from declared in Cleanups
        where declared.Context is null || declared.Context == context
        select new CleanupModel(this, context, declared);

    public IEnumerable<IndexModel> IndicesIn(string context)
    {
        var keys = Fields.Where(data => data.Index != IndexKind.None).ToList();
        return keys.Select(key => new IndexModel(
            keys.Count == 1 ? Name : Name + key.Name,
            context,
            Name,
            Class,
            key
        ));
    }
}
