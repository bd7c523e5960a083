using System.Linq;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

sealed record FieldModel(string Name, string Type)
{
    /// <summary>As a parameter of Add and Replace.</summary>
    public string NewName => "new" + Names.UpperFirst(Name);
}

/// <summary>All that is generated from a component, and nothing else.</summary>
sealed record ComponentModel(
    string Class,
    string Name,
    EquatableArray<string> Contexts,
    EquatableArray<FieldModel> Fields,
    bool IsUnique,
    string FlagPrefix
)
{
    /// <summary>What the list of a listener component holds.</summary>
    public string? Listener { get; init; }

    public bool IsFlag => Fields.Count == 0;

    public string LowerName => Names.LowerFirst(Name);

    /// <summary>The property of a flag.</summary>
    public string FlagName => FlagPrefix.Length == 0 ? LowerName : FlagPrefix + Name;

    public string Parameters =>
        string.Join(", ", Fields.Select(data => $"{data.Type} {data.NewName}"));

    public string Arguments => string.Join(", ", Fields.Select(data => data.NewName));
}
