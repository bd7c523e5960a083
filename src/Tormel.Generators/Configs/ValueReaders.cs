using System.Text;
using Microsoft.CodeAnalysis;

namespace Tormel.Generators.Configs;

/// <summary>Writes the calls that read a value by its type, and a method for each kind of object in a record.</summary>
sealed class ValueReaders(List<ConfigProblem> problems)
{
    static readonly SymbolDisplayFormat FullNames =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    public const string ValuesType = "global::Tormel.Game.Base.Tuning.TuningObject";
    const string KindsMark = "Tormel.Game.KindsAttribute";

    /// <summary>A designed level, by its path under "content/levels".</summary>
    const string LevelType = "Tormel.Game.Blocks.Levels.Layouts.TormelPrefabLevel";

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
        return $"values.Optional(\"{name}\") is {{ }} found{name} "
            + $"? {Value(owner, WithoutNull(type), $"found{name}")} : {fallback ?? "null"}";
    }

    public static ITypeSymbol WithoutNull(ITypeSymbol type) =>
        type is INamedTypeSymbol { Name: "Nullable", IsValueType: true } nullable
            ? nullable.TypeArguments[0]
            : type.WithNullableAnnotation(default);

    public string Value(ISymbol owner, ITypeSymbol type, string value)
    {
        if (Simple(type) is { } method)
            return $"{value}.{method}()";
        if (type.ToDisplayString() == LevelType)
            return $"new {NameOf(type)}({value}.Text())";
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
            "RcValueReference" => Many(owner, "Reference", named.TypeArguments[0], value),
            _ => named.TypeKind is TypeKind.Class or TypeKind.Struct || KindsOf(named) != null
                ? $"{value}.Object<{NameOf(type.WithNullableAnnotation(default))}>({Reader(named)})"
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

    string Reader(INamedTypeSymbol type)
    {
        var fullName = NameOf(type.WithNullableAnnotation(default));
        if (objects.TryGetValue(fullName, out var known))
            return known;
        var name = objects[fullName] = $"Read{type.Name}{objects.Count}";
        methods.AppendLine(
            KindsOf(type) is { } kinds
                ? WriteKinds(fullName, name, kinds)
                : ObjectReader.Write(this, type, fullName, name)
        );
        return name;
    }

    static INamedTypeSymbol[]? KindsOf(INamedTypeSymbol type) =>
        type.GetAttributes()
            .FirstOrDefault(a => a.AttributeClass?.ToDisplayString() == KindsMark)
            ?.ConstructorArguments[0]
            .Values.Select(value => (INamedTypeSymbol)value.Value!)
            .ToArray();

    /// <summary>One of several classes: the file names it as "Kind".</summary>
    string WriteKinds(string fullName, string name, INamedTypeSymbol[] kinds)
    {
        var cases = kinds.Select(kind => $"            \"{kind.Name}\" => {Reader(kind)}(values),");
        var names = string.Join(", ", kinds.Select(kind => kind.Name));
        return $$"""

                static {{fullName}} {{name}}({{ValuesType}} values) =>
                    values["Kind"].Text() switch
                    {
            {{string.Join("\n", cases)}}
                        _ => throw values["Kind"].Wrong("one of {{names}}"),
                    };
            """;
    }

    public void Refuse(ISymbol symbol, string message) => problems.Add(new(symbol, message));

    string Refuse(ISymbol owner, ITypeSymbol type)
    {
        problems.Add(
            new(owner, $"{owner.Name} can't be read from a file as {type.ToDisplayString()}")
        );
        return "default!";
    }
}
