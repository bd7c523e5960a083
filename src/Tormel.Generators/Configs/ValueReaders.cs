using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using System.Text;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;

namespace Tormel.Generators.Configs;

/// <summary>
/// Writes the calls that read a value by its type, and a method for each kind of object in a record: its
/// constructor's parameters and its other public members are the names in the file.
/// </summary>
sealed class ValueReaders(List<ConfigProblem> problems)
{
    static readonly SymbolDisplayFormat FullNames =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    readonly Dictionary<string, string> objects = [];
    readonly StringBuilder methods = new();

    public string Methods => methods.ToString();

    public static string NameOf(ITypeSymbol type) => type.ToDisplayString(FullNames);

    /// <summary>Reads a named value; one that may be null may also be absent.</summary>
    public string Member(ISymbol owner, string name, ITypeSymbol type, string? fallback = null)
    {
        var isNullable = type.NullableAnnotation == NullableAnnotation.Annotated;
        if (!isNullable && fallback == null)
            return Value(owner, type, $"values[\"{name}\"]");
        var inner = type is INamedTypeSymbol { Name: "Nullable", IsValueType: true } nullable
            ? nullable.TypeArguments[0]
            : type;
        return $"values.Optional(\"{name}\") is {{ }} found{name} "
            + $"? {Value(owner, inner, $"found{name}")} : {fallback ?? "null"}";
    }

    string Value(ISymbol owner, ITypeSymbol type, string value)
    {
        if (Simple(type) is { } method)
            return $"{value}.{method}()";
        // A type that another generator writes can't be seen from here; those are lists of names.
        if (type.TypeKind is TypeKind.Enum or TypeKind.Error)
            return $"{value}.Enum<{NameOf(type)}>()";
        if (type is IArrayTypeSymbol array)
            return Many(owner, "Array", array.ElementType, value);
        if (type is not INamedTypeSymbol named)
            return Refuse(owner, type);
        return named.Name switch
        {
            "List" => Many(owner, "List", named.TypeArguments[0], value),
            "IReadOnlyList" => Many(owner, "Array", named.TypeArguments[0], value),
            "Dictionary" or "IReadOnlyDictionary" =>
                $"{value}.Map<{NameOf(named.TypeArguments[0])}, "
                    + $"{NameOf(named.TypeArguments[1])}>({Item(owner, named.TypeArguments[1])})",
            _ => named.TypeKind is TypeKind.Class or TypeKind.Struct
                ? $"{value}.Object<{NameOf(type.WithNullableAnnotation(default))}>({ObjectReader(named)})"
                : Refuse(owner, type),
        };
    }

    string Many(ISymbol owner, string method, ITypeSymbol item, string value) =>
        $"{value}.{method}<{NameOf(item)}>({Item(owner, item)})";

    string Item(ISymbol owner, ITypeSymbol type) => $"value => {Value(owner, type, "value")}";

    static string? Simple(ITypeSymbol type) =>
        type.SpecialType switch
        {
            SpecialType.System_Int32 => "Int",
            SpecialType.System_Int64 => "Long",
            SpecialType.System_Single => "Float",
            SpecialType.System_Double => "Double",
            SpecialType.System_Boolean => "Bool",
            SpecialType.System_String => "Text",
            SpecialType.System_DateTime => "Date",
            _ => type.ToDisplayString() switch
            {
                "Tormel.Engine.Maths.Color" => "Color",
                "Tormel.Engine.Maths.Vector2Int" => "Vector2Int",
                "Tormel.Engine.Maths.Vector3Int" => "Vector3Int",
                "Tormel.Engine.Assets.AssetReference" => "Asset",
                "System.Numerics.Vector2" => "Vector2",
                "System.Numerics.Vector3" => "Vector3",
                _ => null,
            },
        };

    string ObjectReader(INamedTypeSymbol type)
    {
        var fullName = NameOf(type.WithNullableAnnotation(default));
        if (objects.TryGetValue(fullName, out var known))
            return known;
        var name = objects[fullName] = $"Read{type.Name}{objects.Count}";
        var parameters = type
            .InstanceConstructors.Where(c => c.DeclaredAccessibility == Accessibility.Public)
            .Where(c => !(c.Parameters.Length == 1 && NameOf(c.Parameters[0].Type) == fullName))
            .OrderByDescending(c => c.Parameters.Length)
            .FirstOrDefault()
            ?.Parameters;
        if (parameters == null)
        {
            problems.Add(
                new(type, $"{type.Name} needs a public constructor to be read from a file")
            );
            return name;
        }
        var arguments = parameters.Value.Select(parameter =>
            $"{parameter.Name}: "
            + Member(parameter, Capital(parameter.Name), parameter.Type, Fallback(parameter))
        );
        var taken = new HashSet<string>(parameters.Value.Select(p => Capital(p.Name)));
        var members = SettableMembers(type).Where(member => !taken.Contains(member.Name));
        var settings = members.Select(member =>
            $"{member.Name} = {Member(member, member.Name, TypeOf(member))}"
        );
        methods.AppendLine(
            $$"""

                static {{fullName}} {{name}}(global::Tormel.Game.App.Tuning.TuningObject values) =>
                    new({{string.Join(", ", arguments)}}) { {{string.Join(", ", settings)}} };
            """
        );
        return name;
    }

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
        if (parameter.ExplicitDefaultValue is not { } value)
            return $"default({NameOf(parameter.Type)})";
        var text = value is float or double
            ? ((System.IFormattable)value).ToString("R", CultureInfo.InvariantCulture)
                + (value is float ? "f" : "d")
            : SymbolDisplay.FormatPrimitive(
                value,
                quoteStrings: true,
                useHexadecimalNumbers: false
            );
        return $"({NameOf(parameter.Type)}){text}";
    }

    string Refuse(ISymbol owner, ITypeSymbol type)
    {
        problems.Add(
            new(owner, $"{owner.Name} can't be read from a file as {type.ToDisplayString()}")
        );
        return "default!";
    }
}
