using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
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
}
