using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>Reads a component from its class.</summary>
static class ComponentReader
{
    const string Framework = "Tormel.Entities";

    static readonly SymbolDisplayFormat TypeFormat =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    public static bool LooksLikeComponent(SyntaxNode node, CancellationToken _) =>
        node is ClassDeclarationSyntax { BaseList: { } bases }
        && bases.Types.Any(type =>
            type.Type.ToString() is "IComponent" or Framework + ".IComponent"
        );

    public static ComponentModel? Read(
        GeneratorSyntaxContext context,
        CancellationToken cancellation
    )
    {
        if (
            context.SemanticModel.GetDeclaredSymbol(context.Node, cancellation)
            is not INamedTypeSymbol type
        )
            return null;
        var attributes = type.GetAttributes();
        var contexts = attributes
            .Select(ContextOf)
            .Where(name => name is not null)
            .Select(name => name!)
            .ToList();
        return new ComponentModel(
            Class: type.ToDisplayString(),
            Name: NameOf(type),
            Contexts: new(contexts.Count == 0 ? ["Game"] : contexts),
            Fields: new(FieldsOf(type)),
            IsUnique: attributes.Any(attribute =>
                attribute.AttributeClass?.Name == "UniqueAttribute"
            ),
            FlagPrefix: ArgumentOf(attributes, "FlagPrefixAttribute") as string ?? "is"
        );
    }

    /// <summary>The words of the namespace and the class, without the word that all components end in.</summary>
    static string NameOf(INamedTypeSymbol type)
    {
        var space = type.ContainingNamespace;
        var words = space.IsGlobalNamespace ? "" : space.ToDisplayString().Replace(".", "");
        return words + Names.WithoutEnd(type.Name, "Component");
    }

    static IEnumerable<FieldModel> FieldsOf(INamedTypeSymbol type) =>
        from field in type.GetMembers().OfType<IFieldSymbol>()
        where
            field
                is {
                    IsStatic: false,
                    IsImplicitlyDeclared: false,
                    DeclaredAccessibility: Accessibility.Public
                }
        select new FieldModel(field.Name, field.Type.ToDisplayString(TypeFormat));

    /// <summary>AppAttribute puts a component into the context App.</summary>
    static string? ContextOf(AttributeData attribute) =>
        attribute.AttributeClass is { BaseType: { Name: "ContextAttribute" } } type
            ? Names.WithoutEnd(type.Name, "Attribute")
            : null;

    static object? ArgumentOf(IEnumerable<AttributeData> attributes, string name) =>
        attributes
            .FirstOrDefault(attribute => attribute.AttributeClass?.Name == name)
            ?.ConstructorArguments.FirstOrDefault()
            .Value;
}
