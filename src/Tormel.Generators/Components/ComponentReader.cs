/*
 * Turns a component class into the model that the writers generate from. LooksLikeComponent picks
 * candidates by syntax alone, then Read resolves the symbol, skips repeated parts of a partial
 * class, and returns the model with its source places and faults. ModelOf gathers the model from
 * the class's name, namespace, public fields and attributes. Attributes are matched by class name
 * without their namespace, so renaming one means changing the string here.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Microsoft.CodeAnalysis.CSharp.Syntax;
using Tormel.Generators.Components.Faults;
using Tormel.Generators.Events;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components;

/// <summary>Reads a component from its class.</summary>
static class ComponentReader
{
    /// <summary>
    /// Types are written with global:: so that they resolve in generated code, and the added option
    /// keeps the question mark of a type such as string?, which would be lost otherwise.
    /// </summary>
    static readonly SymbolDisplayFormat TypeFormat =
        SymbolDisplayFormat.FullyQualifiedFormat.AddMiscellaneousOptions(
            SymbolDisplayMiscellaneousOptions.IncludeNullableReferenceTypeModifier
        );

    /// <summary>
    /// Compares text, with no semantic model, so it is cheap enough for many nodes. The interface
    /// must be written in one of these two ways; an alias or an interface derived from it is not
    /// recognised.
    /// </summary>
    public static bool LooksLikeComponent(SyntaxNode node, CancellationToken _) =>
        node is ClassDeclarationSyntax { BaseList: { } bases }
        && bases.Types.Any(type =>
            type.Type.ToString() is "IComponent" or "Tormel.Entities.IComponent"
        );

    public static Declaration? Read(GeneratorSyntaxContext context, CancellationToken cancellation)
    {
        var symbol = context.SemanticModel.GetDeclaredSymbol(context.Node, cancellation);
        // Returning null for the other parts keeps the component from being generated twice.
        if (symbol is not INamedTypeSymbol type || !IsFirstPart(type, context.Node, cancellation))
            return null;
        var component = ModelOf(type);
        // The places of the events use the same filter and order as the model's events, so the two
        // lists match item by item.
        return new Declaration(
            component,
            SourcePlace.Of(type),
            new(type.GetAttributes().Where(IsEvent).Select(SourcePlace.Of)),
            new(ComponentFaults.Of(type, component))
        );
    }

    /// <summary>A class of several parts may name its interface in each of them.</summary>
    static bool IsFirstPart(
        INamedTypeSymbol type,
        SyntaxNode node,
        CancellationToken cancellation
    ) =>
        type.DeclaringSyntaxReferences.Length == 1
        || type.DeclaringSyntaxReferences.Select(part => part.GetSyntax(cancellation))
            .First(part => LooksLikeComponent(part, cancellation)) == node;

    /// <summary>
    /// A class PriceComponent in the namespace Shop gets the words Shop and the name ShopPrice, so
    /// equal class names in different namespaces don't clash.
    /// </summary>
    static ComponentModel ModelOf(INamedTypeSymbol type)
    {
        var attributes = type.GetAttributes();
        // Attributes that name no context give null, which OfType drops. With none left, the
        // component goes to Game.
        var contexts = attributes.Select(ContextOf).OfType<string>().Distinct().ToList();
        return new ComponentModel(
            Class: type.ToDisplayString(),
            Name: WordsOf(type) + Names.WithoutEnd(type.Name, "Component"),
            Words: WordsOf(type),
            Contexts: new(contexts.Count == 0 ? ["Game"] : contexts),
            Fields: new(FieldsOf(type)),
            IsUnique: attributes.Any(attribute => Is(attribute, "UniqueAttribute")),
            FlagPrefix: PrefixOf(attributes),
            Events: new(attributes.Where(IsEvent).Select(EventOf)),
            Cleanups: new(attributes.Where(IsCleanup).Select(CleanupOf))
        )
        {
            Saved = attributes.FirstOrDefault(IsSaved) is { } saved ? SavedOf(saved) : null,
        };
    }

    static bool Is(AttributeData attribute, string name) => attribute.AttributeClass?.Name == name;

    /// <summary>
    /// The count check lets EventOf read arguments 0 to 2 without testing; an attribute of another
    /// shape is passed over. The cleanup and saved checks do the same for their readers.
    /// </summary>
    static bool IsEvent(AttributeData attribute) =>
        Is(attribute, "EventAttribute") && attribute.ConstructorArguments.Length == 3;

    static bool IsCleanup(AttributeData attribute) =>
        Is(attribute, "CleanupAttribute") && attribute.ConstructorArguments.Length == 1;

    static bool IsSaved(AttributeData attribute) =>
        Is(attribute, "SavedAttribute") && attribute.ConstructorArguments.Length == 2;

    /// <summary>
    /// ToCSharpString gives the constants as code, a string with its quotation marks, ready to be
    /// pasted into generated text.
    /// </summary>
    static SavedValue SavedOf(AttributeData attribute) =>
        new(
            attribute.ConstructorArguments[0].ToCSharpString(),
            attribute.ConstructorArguments[1] is { IsNull: false } fallback
                ? fallback.ToCSharpString()
                : "",
            Named(attribute, "IsOptional") is true
        );

    /// <summary>
    /// The global namespace is handled apart because its display string is a description, not a
    /// name.
    /// </summary>
    static string WordsOf(INamedTypeSymbol type) =>
        type.ContainingNamespace.IsGlobalNamespace
            ? ""
            : type.ContainingNamespace.ToDisplayString().Replace(".", "");

    /// <summary>
    /// Only public instance fields that can be written count; a class without any becomes a flag.
    /// Their order is the order of the parameters of Add and Replace, so moving a field changes the
    /// callers' signature. The first index attribute on a field decides its kind.
    /// </summary>
    static IEnumerable<FieldModel> FieldsOf(INamedTypeSymbol type) =>
        from field in type.GetMembers().OfType<IFieldSymbol>()
        where
            field
                is {
                    IsStatic: false,
                    IsReadOnly: false,
                    DeclaredAccessibility: Accessibility.Public
                }
        let index = field
            .GetAttributes()
            .Select(IndexOf)
            .FirstOrDefault(kind => kind != IndexKind.None)
        select new FieldModel(field.Name, field.Type.ToDisplayString(TypeFormat), index);

    public static IndexKind IndexOf(AttributeData attribute) =>
        attribute.AttributeClass?.Name switch
        {
            "EntityIndexAttribute" => IndexKind.Multi,
            "PrimaryEntityIndexAttribute" => IndexKind.Primary,
            _ => IndexKind.None,
        };

    /// <summary>AppAttribute puts a component into the context App.</summary>
    static string? ContextOf(AttributeData attribute) =>
        attribute.AttributeClass is { BaseType: { Name: "ContextAttribute" } } type
            ? Names.WithoutEnd(type.Name, "Attribute")
            : null;

    /// <summary>
    /// Without the attribute, or with null in it, the prefix is "is", so a flag Modal is read as
    /// isModal.
    /// </summary>
    static string PrefixOf(IEnumerable<AttributeData> attributes) =>
        attributes
            .FirstOrDefault(attribute => Is(attribute, "FlagPrefixAttribute"))
            ?.ConstructorArguments.FirstOrDefault()
            .Value as string
        ?? "is";

    /// <summary>
    /// Enum arguments arrive as their numbers: 0 in the first means any entity, 1 in the second
    /// means on removal. Reordering those enums would change the meaning here.
    /// </summary>
    static DeclaredEvent EventOf(AttributeData attribute) =>
        new(
            OnAnyEntity: Number(attribute, 0) == 0,
            WhenRemoved: Number(attribute, 1) == 1,
            Priority: Number(attribute, 2)
        );

    /// <summary>
    /// A value that isn't an int counts as 0.
    /// </summary>
    static int Number(AttributeData attribute, int argument) =>
        attribute.ConstructorArguments[argument].Value as int? ?? 0;

    /// <summary>
    /// A first argument of 0 destroys the entity; other numbers don't.
    /// </summary>
    static DeclaredCleanup CleanupOf(AttributeData attribute) =>
        new(
            DestroysEntity: Number(attribute, 0) == 0,
            Order: Named(attribute, "Order") as int? ?? 0,
            Context: ContextOfCleanup(attribute)
        );

    /// <summary>
    /// Null leaves the cleanup in force in each context of the component, as CleanupsIn shows.
    /// </summary>
    public static string? ContextOfCleanup(AttributeData attribute) =>
        Named(attribute, "Context") as string;

    /// <summary>
    /// An argument that isn't given yields a default pair, whose value is null, so callers supply
    /// their own fallback.
    /// </summary>
    static object? Named(AttributeData attribute, string name) =>
        attribute.NamedArguments.FirstOrDefault(argument => argument.Key == name).Value.Value;
}
