using System.Globalization;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tormel.Generators.Configs;

/// <summary>
/// Writes the method that reads one kind of object: the parameters of its constructor and its other public members
/// are the names in the file. Members that aren't `required` may be missing there and keep their own defaults.
/// </summary>
static class ObjectReader
{
    public static string Write(
        ValueReaders values,
        INamedTypeSymbol type,
        string fullName,
        string name
    )
    {
        var parameters = type
            .InstanceConstructors.Where(c => c.DeclaredAccessibility == Accessibility.Public)
            .Where(c =>
                !(c.Parameters.Length == 1 && ValueReaders.NameOf(c.Parameters[0].Type) == fullName)
            )
            .OrderByDescending(c => c.Parameters.Length)
            .FirstOrDefault()
            ?.Parameters;
        if (parameters == null)
        {
            values.Refuse(type, $"{type.Name} needs a public constructor to be read from a file");
            return "";
        }
        var arguments = parameters.Value.Select(parameter =>
            $"{parameter.Name}: "
            + values.Member(parameter, Capital(parameter.Name), parameter.Type, Fallback(parameter))
        );
        var taken = new HashSet<string>(parameters.Value.Select(p => Capital(p.Name)));
        var members = SettableMembers(type).Where(member => !taken.Contains(member.Name)).ToArray();
        var needed = members
            .Where(member => IsNeeded(type, member))
            .Select(member =>
                $"{member.Name} = {values.Member(member, member.Name, TypeOf(member))}"
            );
        var others = members
            .Where(member => !IsNeeded(type, member))
            .Select(member => WriteOptional(values, type, member));
        return $$"""

                static {{fullName}} {{name}}({{ValueReaders.ValuesType}} values)
                {
                    var read = new {{fullName}}({{string.Join(", ", arguments)}}) { {{string.Join(
                ", ",
                needed
            )}} };
            {{string.Concat(others)}}        return read;
                }
            """;
    }

    static string WriteOptional(ValueReaders values, INamedTypeSymbol type, ISymbol member)
    {
        var found = $"found{member.Name}";
        var value = values.Value(member, ValueReaders.WithoutNull(TypeOf(member)), found);
        var change = type.IsRecord
            ? $"read = read with {{ {member.Name} = {value} }}"
            : $"read.{member.Name} = {value}";
        return $"        if (values.Optional(\"{member.Name}\") is {{ }} {found})\n            {change};\n";
    }

    /// <summary>What can't be set afterwards has to be there from the start.</summary>
    static bool IsNeeded(INamedTypeSymbol type, ISymbol member) =>
        member is IPropertySymbol { IsRequired: true } or IFieldSymbol { IsRequired: true }
        || (!type.IsRecord && member is IPropertySymbol { SetMethod.IsInitOnly: true });

    static IEnumerable<ISymbol> SettableMembers(INamedTypeSymbol type)
    {
        for (var t = type; t is { SpecialType: SpecialType.None }; t = t.BaseType)
            foreach (var member in t.GetMembers())
                if (
                    member is { IsStatic: false, DeclaredAccessibility: Accessibility.Public }
                    && member
                        is IFieldSymbol { IsReadOnly: false, IsConst: false }
                            or IPropertySymbol
                            {
                                SetMethod.DeclaredAccessibility: Accessibility.Public,
                                IsIndexer: false,
                            }
                )
                    yield return member;
    }

    static ITypeSymbol TypeOf(ISymbol member) =>
        member is IFieldSymbol field ? field.Type : ((IPropertySymbol)member).Type;

    static string Capital(string name) => char.ToUpperInvariant(name[0]) + name.Substring(1);

    static string? Fallback(IParameterSymbol parameter)
    {
        if (!parameter.HasExplicitDefaultValue)
            return null;
        var type = ValueReaders.NameOf(parameter.Type);
        if (parameter.ExplicitDefaultValue is not { } value)
            return $"default({type})";
        var text = value is float or double
            ? ((System.IFormattable)value).ToString("R", CultureInfo.InvariantCulture)
                + (value is float ? "f" : "d")
            : SymbolDisplay.FormatPrimitive(
                value,
                quoteStrings: true,
                useHexadecimalNumbers: false
            );
        return $"({type}){text}";
    }
}
