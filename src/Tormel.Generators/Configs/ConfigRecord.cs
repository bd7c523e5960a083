/*
 * Turns an interface marked as a config record into the source of a class that implements it, plus
 * a property on Configs that returns it. Read does the work: it checks the names, collects the
 * open properties and writes a line for each into the constructor and, for remote values, into
 * Update. Mistakes are gathered in Problems instead of being thrown. OnePerModule then runs over
 * all records of a project and replaces those whose module is taken.
 */
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tormel.Generators.Configs;

/// <summary>The generated class of one record. Equal text means that nothing has to be compiled again.</summary>
sealed class ConfigRecord : IEquatable<ConfigRecord>
{
    /// <summary>
    /// Set even when the record has problems, because OnePerModule groups by the module and names
    /// the first owner's interface in its message.
    /// </summary>
    public ConfigNames Names { get; private set; }

    /// <summary>Empty when no class can be written.</summary>
    public string Source { get; private set; } = "";
    /// <summary>
    /// Read hands this list to ValueReaders and to the remote values, so it can still grow while
    /// members are being written.
    /// </summary>
    public List<ConfigProblem> Problems { get; } = [];

    /// <summary>Where the module is named.</summary>
    Location place = Location.None;

    /// <summary>The records of a project, each with a module of its own: later ones of the same name are refused.</summary>
    public static IEnumerable<ConfigRecord> OnePerModule(IEnumerable<ConfigRecord> all) =>
        all.GroupBy(record => record.Names.Module)
            .SelectMany(same =>
                same.Select((record, i) => i == 0 ? record : record.After(same.First()))
            );

    /// <summary>
    /// Gives a new record without source instead of changing this one. Two sources for one module
    /// would both declare the same property in Configs. The problems that this record had give way
    /// to the one about its name.
    /// </summary>
    ConfigRecord After(ConfigRecord first) =>
        new()
        {
            Names = Names,
            Problems =
            {
                new(
                    place,
                    $"'{Names.Module}' is the module of {first.Names.Interface} already: give this one another name"
                ),
            },
        };

    /// <summary>
    /// The mark must have the module's name as its first constructor argument.
    /// </summary>
    public static ConfigRecord Read(INamedTypeSymbol type, AttributeData mark)
    {
        var module = (string)mark.ConstructorArguments[0].Value!;
        var isPreset = mark.NamedArguments.Any(a => a.Key == "IsPreset" && a.Value.Value is true);
        // When RemotePrefix isn't given, FirstOrDefault yields an empty pair whose value is null,
        // and the module serves as the prefix further down.
        var prefix = mark.NamedArguments.FirstOrDefault(a => a.Key == "RemotePrefix").Value.Value;
        var space = type.ContainingNamespace.ToDisplayString();
        // The module 'Shop' gives 'ScriptableShopConfig', or 'PresetShopConfig' for a preset.
        var className = (isPreset ? "Preset" : "Scriptable") + module + "Config";

        var record = new ConfigRecord
        {
            Names = new(module, $"{space}.{type.Name}", $"{space}.{className}"),
            place = mark.ApplicationSyntaxReference?.GetSyntax().GetLocation() ?? Location.None,
        };
        record.Problems.AddRange(WrongNames(type, module, record.place));
        // Stops before any text is written, because the module becomes part of the class name and
        // the name of a property. Problems found later don't stop the writing.
        if (record.Problems.Count > 0)
            return record;
        record.Problems.AddRange(MissingMethods(type, className));
        // The type's own properties come first, so when an interface declares a property of its
        // base again, its own version is the one kept. Properties with a body aren't abstract and
        // need no member in the class.
        var properties = new[] { type }
            .Concat(type.AllInterfaces)
            .SelectMany(i => i.GetMembers().OfType<IPropertySymbol>())
            .Where(property => property.IsAbstract && !property.IsStatic)
            .GroupBy(property => property.Name)
            .Select(same => same.First())
            .ToArray();
        var readers = new ValueReaders(record.Problems);
        var members = new StringBuilder();
        var reads = new StringBuilder();
        var updates = new StringBuilder();
        foreach (var property in properties)
        {
            var name = property.Name;
            // A property that the interface only reads still needs a private setter, because
            // Update writes it after the constructor has run.
            var set = property.SetMethod == null ? "private set" : "set";
            members.AppendLine(
                $"    public {ValueReaders.NameOf(property.Type)} {name} {{ get; {set}; }}"
            );
            reads.AppendLine($"        {name} = {readers.Member(property, name, property.Type)};");
            // Without a remote value the property is read once, in the constructor, and gets no
            // line in Update.
            if (RemoteValue.Read(property, (string?)prefix ?? module) is { } remote)
                updates.AppendLine($"        {name} = {remote.Call(record.Problems)};");
        }
        // Must come after the loop, since readers.Methods and the three builders are read here.
        // AppendLine has ended each line already, which is why the closing braces follow the
        // inserted text directly. IRemoteConfig is named under the same condition under which
        // Update is written, so the class never promises a method it lacks.
        record.Source = $$"""
            #nullable enable
            namespace {{space}}
            {
            public sealed partial class {{className}} :
                global::Tormel.Game.Base.Tuning.SearchableDataAsset, {{type.Name}}{{(
                updates.Length > 0 ? ", global::Tormel.Game.Base.Tuning.IRemoteConfig" : ""
            )}}
            {
            {{members}}
                public {{className}}(global::Tormel.Game.Base.Tuning.TuningObject values)
                {
            {{reads}}    }
            {{Update(updates)}}{{readers.Methods}}}
            }
            namespace Tormel.Game
            {
            partial class Configs
            {
                public static global::{{record.Names.Interface}} {{module}} =>
                    global::Tormel.Game.Base.Tuning.ConfigCatalog.Get<global::{{record.Names.Interface}}>();
            }
            }

            """;
        return record;
    }

    /// <summary>
    /// The two checks are independent, so one record can get both problems.
    /// </summary>
    static IEnumerable<ConfigProblem> WrongNames(
        INamedTypeSymbol type,
        string module,
        Location place
    )
    {
        if (!SyntaxFacts.IsValidIdentifier(module))
            yield return new(
                place,
                $"'{module}' can't be a name in Configs: write one word that begins with a letter"
            );
        if (type.DeclaredAccessibility != Accessibility.Public || type.ContainingType != null)
            yield return new(
                type,
                $"{type.Name} must be public and outside of other types: Configs gives it to everybody"
            );
    }

    /// <summary>A method that the interface leaves open has to stand in a part of the class written by hand.</summary>
    static IEnumerable<ConfigProblem> MissingMethods(INamedTypeSymbol type, string className) =>
        from method in type.AllInterfaces.Prepend(type).SelectMany(one => one.GetMembers())
        where method is IMethodSymbol { IsAbstract: true, MethodKind: MethodKind.Ordinary }
        where
            !type
                .ContainingNamespace.GetTypeMembers(className)
                .Any(part => part.MemberNames.Contains(method.Name))
        select new ConfigProblem(
            method,
            $"{method.Name} is no value: give it a body here, or write it in 'partial class {className}'"
        );

    /// <summary>
    /// Gives no text when no property has a remote value.
    /// </summary>
    static string Update(StringBuilder updates) =>
        updates.Length == 0
            ? ""
            : $$"""

                    public void Update()
                    {
                        var remote = global::Tormel.Game.Base.Tuning.RemoteConfig.GetInstance();
                {{updates}}    }

                """;

    /// <summary>
    /// A record with problems equals no other, so its problems are handled again on each run, with
    /// places that fit the current text. The names need no comparison, as they are part of Source.
    /// </summary>
    public bool Equals(ConfigRecord? other) =>
        other != null && Source == other.Source && Problems.Count == 0 && other.Problems.Count == 0;

    public override bool Equals(object? obj) => Equals(obj as ConfigRecord);

    /// <summary>
    /// Equal records have equal Source, so this agrees with Equals.
    /// </summary>
    public override int GetHashCode() => Source.GetHashCode();
}
