using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Tormel.Generators.Components.Faults;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>Reads a context from the attribute that puts components into it.</summary>
static class ContextReader
{
    public static bool LooksLikeContext(SyntaxNode node, CancellationToken _) =>
        node is ClassDeclarationSyntax { BaseList: { } bases }
        && bases.Types.Any(type =>
            type.Type.ToString() is "ContextAttribute" or "Tormel.Entities.ContextAttribute"
        );

    public static string Read(GeneratorSyntaxContext context, CancellationToken _) =>
        Names.WithoutEnd(((ClassDeclarationSyntax)context.Node).Identifier.Text, "Attribute");

    /// <summary>The text that the attribute passes on must be the name that everything is generated with.</summary>
    public static Fault? FindFault(GeneratorSyntaxContext context, CancellationToken cancellation)
    {
        var name = Read(context, cancellation);
        var text = context
            .Node.DescendantNodes()
            .OfType<LiteralExpressionSyntax>()
            .FirstOrDefault();
        return text is null || text.Token.ValueText == name
            ? null
            : new Fault(
                SourcePlace.Of(text.GetLocation()),
                $"'{name}Attribute' is the context '{name}': write \"{name}\", or rename the class."
            );
    }
}
