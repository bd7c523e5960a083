/*
 * Turns a reflected type into the text that C# source would use, calling itself for the types
 * inside it.
 */
namespace Tormel.Tests.World;

/// <summary>Writes types the way that code does.</summary>
static class TypeNames
{
    static readonly Dictionary<Type, string> keywords = new()
    {
        [typeof(bool)] = "bool",
        [typeof(char)] = "char",
        [typeof(double)] = "double",
        [typeof(float)] = "float",
        [typeof(int)] = "int",
        [typeof(long)] = "long",
        [typeof(object)] = "object",
        [typeof(string)] = "string",
    };

    /// <summary>
    /// Nullable is asked before generic, or int? would come out as Nullable&lt;int&gt;. The name of
    /// a generic type is cut at its backtick, so List`1 of int becomes List&lt;int&gt;.
    /// </summary>
    public static string Of(Type type) =>
        keywords.GetValueOrDefault(type)
        ?? (
            type.IsArray ? Of(type.GetElementType()!) + "[]"
            : Nullable.GetUnderlyingType(type) is { } inner ? Of(inner) + "?"
            : type.IsGenericType
                ? $"{type.Name[..type.Name.IndexOf('`')]}<{string.Join(", ", type.GetGenericArguments().Select(Of))}>"
            : type.Name
        );
}
