/*
 * Keeps the path, span and lines of a location as plain values, because a Location holds its
 * syntax tree and would stop being equal once the file is parsed again.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.Text;

namespace Tormel.Generators.Components.Faults;

/// <summary>A place in a source file that equals the same place of another compilation.</summary>
readonly record struct SourcePlace(string File, TextSpan Span, LinePositionSpan Lines)
{
    public static SourcePlace Of(Location location) =>
        new(location.SourceTree?.FilePath ?? "", location.SourceSpan, location.GetLineSpan().Span);

    /// <summary>
    /// A symbol with several declarations, such as a partial class, is placed at the first one.
    /// </summary>
    public static SourcePlace Of(ISymbol symbol) => Of(symbol.Locations[0]);

    public static SourcePlace Of(AttributeData attribute) =>
        attribute.ApplicationSyntaxReference is { } reference
            ? Of(Location.Create(reference.SyntaxTree, reference.Span))
            : default;

    public Location Location => Location.Create(File, Span, Lines);
}
