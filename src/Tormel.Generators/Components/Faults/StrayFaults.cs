/*
 * Tells the author of a type that it looks meant as a component but isn't declared as one.
 * LooksLikeStray is a cheap filter on syntax alone, and Find then asks the semantic model about
 * what passed and chooses one fault or none. The choice turns on EntityOf, which is null for a
 * type that doesn't implement IComponent; ComponentFaults uses it as well.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp.Syntax;

namespace Tormel.Generators.Components.Faults;

/// <summary>Finds types that were meant to be components, but that nothing is generated for.</summary>
static class StrayFaults
{
    const string Space = "Tormel.Entities";

    /// <summary>
    /// Lets through too much on purpose: a type with any attribute at all passes, and Find sorts
    /// out the harmless ones. A missing base list makes the last comparison null == true, which is
    /// false.
    /// </summary>
    public static bool LooksLikeStray(SyntaxNode node, CancellationToken cancellation) =>
        node is TypeDeclarationSyntax type and not InterfaceDeclarationSyntax
        && !ComponentReader.LooksLikeComponent(node, cancellation)
        && (type.AttributeLists.Count > 0 || type.BaseList?.Types.Any(NamesComponent) == true);

    static bool NamesComponent(BaseTypeSyntax type) =>
        type.Type.ToString().EndsWith("Component", StringComparison.Ordinal);

    public static Fault? Find(GeneratorSyntaxContext context, CancellationToken cancellation)
    {
        if (
            context.SemanticModel.GetDeclaredSymbol(context.Node, cancellation)
            is not INamedTypeSymbol type
        )
            return null;
        // Without IComponent, an attribute meant for components is the one sign left. A type that
        // has none is somebody else's business and gets no fault.
        if (EntityOf(type) is null)
            return type.GetAttributes().FirstOrDefault(IsForComponents) is { } attribute
                ? new Fault(
                    SourcePlace.Of(attribute),
                    $"'{type.Name}' is no component: write 'public sealed class {type.Name} : IComponent', or remove this."
                )
                : null;
        // A class can get IComponent through its base or through another part of itself. Abstract
        // classes and classes with a proper part elsewhere are left alone, so that a part with
        // nothing but attributes isn't marked.
        if (type.TypeKind == TypeKind.Class && !type.IsRecord)
            return type.IsAbstract || IsDeclaredElsewhere(type, context.Node, cancellation)
                ? null
                : new Fault(
                    SourcePlace.Of(type),
                    $"'{type.Name}' inherits from a component: write 'public sealed class {type.Name} : IComponent', with fields of its own."
                );
        // What is left implements IComponent but is a record or a struct.
        return new Fault(
            SourcePlace.Of(type),
            $"'{type.Name}' must be a class with fields: write 'public sealed class {type.Name} : IComponent'."
        );
    }

    /// <summary>Another part of the class says that it is a component.</summary>
    static bool IsDeclaredElsewhere(
        INamedTypeSymbol type,
        SyntaxNode node,
        CancellationToken cancellation
    ) =>
        type
            .DeclaringSyntaxReferences.Select(part => part.GetSyntax(cancellation))
            .Any(part => part != node && ComponentReader.LooksLikeComponent(part, cancellation));

    /// <summary>
    /// A context's attribute can live in any namespace, so it is known by its direct base:
    /// 'GameAttribute : ContextAttribute' counts although GameAttribute itself isn't in
    /// Tormel.Entities.
    /// </summary>
    static bool IsForComponents(AttributeData attribute) =>
        attribute.AttributeClass is { } type
        && (IsOurs(type) || type.BaseType is { Name: "ContextAttribute" } parent && IsOurs(parent));

    static bool IsOurs(ISymbol type) => type.ContainingNamespace.ToDisplayString() == Space;

    /// <summary>What all entities are made of; null when the type is no component.</summary>
    public static INamedTypeSymbol? EntityOf(INamedTypeSymbol type) =>
        type
            .AllInterfaces.FirstOrDefault(one => one.Name == "IComponent" && IsOurs(one))
            ?.ContainingNamespace.GetTypeMembers("Entity")
            .FirstOrDefault();
}
