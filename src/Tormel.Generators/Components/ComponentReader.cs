using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Tormel.Generators.Events;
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
            Name: WordsOf(type) + Names.WithoutEnd(type.Name, "Component"),
            Words: WordsOf(type),
            Contexts: new(contexts.Count == 0 ? ["Game"] : contexts),
            Fields: new(FieldsOf(type)),
            IsUnique: attributes.Any(attribute =>
                attribute.AttributeClass?.Name == "UniqueAttribute"
            ),
            FlagPrefix: ArgumentOf(attributes, "FlagPrefixAttribute") as string ?? "is",
            Events: new(EventsOf(attributes)),
            Cleanups: new(CleanupsOf(attributes))
        );
    }

    static string WordsOf(INamedTypeSymbol type) =>
        type.ContainingNamespace.IsGlobalNamespace
            ? ""
            : type.ContainingNamespace.ToDisplayString().Replace(".", "");

    static IEnumerable<FieldModel> FieldsOf(INamedTypeSymbol type) =>
        from field in type.GetMembers().OfType<IFieldSymbol>()
        where
            field
                is {
                    IsStatic: false,
                    IsImplicitlyDeclared: false,
                    DeclaredAccessibility: Accessibility.Public
                }
        select new FieldModel(field.Name, field.Type.ToDisplayString(TypeFormat), IndexOf(field));

    static IndexKind IndexOf(IFieldSymbol field)
    {
        foreach (var attribute in field.GetAttributes())
            switch (attribute.AttributeClass?.Name)
            {
                case "EntityIndexAttribute":
                    return IndexKind.Multi;
                case "PrimaryEntityIndexAttribute":
                    return IndexKind.Primary;
            }
        return IndexKind.None;
    }

    static IEnumerable<DeclaredEvent> EventsOf(IEnumerable<AttributeData> attributes) =>
        from attribute in attributes
        where
            attribute.AttributeClass?.Name == "EventAttribute"
            && attribute.ConstructorArguments.Length == 3
        let arguments = attribute.ConstructorArguments
        select new DeclaredEvent(
            OnAnyEntity: (int)arguments[0].Value! == 0,
            WhenRemoved: (int)arguments[1].Value! == 1,
            Priority: (int)arguments[2].Value!
        );

    static IEnumerable<DeclaredCleanup> CleanupsOf(IEnumerable<AttributeData> attributes) =>
        from attribute in attributes
        where
            attribute.AttributeClass?.Name == "CleanupAttribute"
            && attribute.ConstructorArguments.Length == 1
        let named = attribute.NamedArguments.ToDictionary(
            argument => argument.Key,
            argument => argument.Value.Value
        )
        select new DeclaredCleanup(
            DestroysEntity: (int)attribute.ConstructorArguments[0].Value! == 0,
            Order: named.TryGetValue("Order", out var order) ? (int)order! : 0,
            Context: named.TryGetValue("Context", out var context) ? (string?)context : null
        );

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
