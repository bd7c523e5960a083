/*
 * Checks one component by its symbol and its model, and yields a Fault for each mistake with the
 * place to mark and the advice to give. Of joins the checks of the class, its name, its members,
 * its attributes and its field names. The checks share no state and don't stop each other, so one
 * component can get several faults at once.
 */
using Microsoft.CodeAnalysis;
using Microsoft.CodeAnalysis.CSharp;
using Tormel.Generators.Text;

namespace Tormel.Generators.Components.Faults;

/// <summary>Finds the mistakes that a component shows by itself.</summary>
static class ComponentFaults
{
    public static IEnumerable<Fault> Of(INamedTypeSymbol type, ComponentModel component) =>
        [
            .. OfClass(type),
            .. OfName(type, component),
            .. type.GetMembers().SelectMany(OfMember),
            .. OfAttributes(type, component),
            .. OfFields(type, component),
        ];

    /// <summary>
    /// Two chains with at most one fault each, so a class can get two: a nested generic class is
    /// told to move out and to be a plain class. Within a chain, an earlier mistake hides the later
    /// ones.
    /// </summary>
    static IEnumerable<Fault> OfClass(INamedTypeSymbol type)
    {
        Fault At(string message) => new(SourcePlace.Of(type), $"'{type.Name}' {message}");

        if (type.ContainingType is not null)
            yield return At(
                "stands inside another class: move it out, entities need it by its own name."
            );
        else if (type.DeclaredAccessibility != Accessibility.Public)
            yield return At("must be public: entities give it to everybody.");
        // The type object has a SpecialType of its own, so a class without a written base passes
        // the parent check. The compiler's implicit constructor is among InstanceConstructors, so
        // a class that declares none passes too. A constructor with nothing but optional
        // parameters doesn't count, as its parameter list isn't empty.
        if (type.IsAbstract || type.IsGenericType)
            yield return At("must be a plain class: entities make one of it.");
        else if (type.BaseType is { SpecialType: SpecialType.None } parent)
            yield return At(
                $"must not inherit from '{parent.Name}': entities fill only the fields of the class itself."
            );
        else if (!type.InstanceConstructors.Any(one => one.Parameters.IsEmpty))
            yield return At(
                "must have a constructor without parameters: entities fill its fields afterwards."
            );
    }

    static IEnumerable<Fault> OfName(INamedTypeSymbol type, ComponentModel component)
    {
        var space = type.ContainingNamespace.ToDisplayString();
        // The dots at both ends compare whole parts of the name: for an assembly 'Game', the
        // namespaces 'Game' and 'Game.Ui' match, but 'GameTools' doesn't.
        if ($"{space}.".StartsWith(type.ContainingAssembly.Name + ".", StringComparison.Ordinal))
            yield return new(
                SourcePlace.Of(type),
                $"'{type.Name}' stands in the namespace '{space}', so entities would call it '{component.Name}': "
                    + "put it into a file without a namespace."
            );
        // When EntityOf gives null the comparison is null == false, which is false, so no fault
        // follows.
        if (StrayFaults.EntityOf(type)?.GetMembers(component.Accessor).IsEmpty == false)
            yield return new(
                SourcePlace.Of(type),
                $"'{type.Name}' would give entities a second '{component.Accessor}': rename it."
            );
    }

    static IEnumerable<Fault> OfMember(ISymbol member)
    {
        if (member is not IFieldSymbol { IsConst: false } field)
            yield break;
        // An auto-property shows up as its backing field, whose AssociatedSymbol is the property.
        // Name, place and attributes come from the property then, because the backing field has a
        // name that nobody wrote. A property without a backing field passes unnoticed.
        var holder = field.AssociatedSymbol ?? field;
        var name = holder.Name;
        // Has to stand before the next check, which lets static fields without an index go without
        // a fault.
        if (IsKey(holder) && field.IsStatic)
            yield return new(
                SourcePlace.Of(holder),
                $"'{name}' is static: an index needs a field of each component."
            );
        if (field.IsStatic)
            yield break;
        if (holder is IPropertySymbol)
            yield return new(
                SourcePlace.Of(holder),
                $"'{name}' must be a field: write 'public {field.Type.ToDisplayString(SymbolDisplayFormat.MinimallyQualifiedFormat)} {name};'."
            );
        else if (field.DeclaredAccessibility != Accessibility.Public)
            yield return new(SourcePlace.Of(field), $"'{name}' must be public: entities fill it.");
        else if (field.IsReadOnly)
            yield return new(
                SourcePlace.Of(field),
                $"'{name}' must not be readonly: entities fill it again and again."
            );
    }

    /// <summary>What listeners and look-ups are given beside the fields has its own name.</summary>
    static IEnumerable<Fault> OfFields(INamedTypeSymbol type, ComponentModel component) =>
        from field in component.Fields
        let user = Names.LowerFirst(field.Name) switch
        {
            "entity" when component.Events.Count > 0 => "listeners get the changed entity",
            "context" when field.Index != IndexKind.None => "a look-up begins with the context",
            _ => null,
        }
        where user is not null
        select new Fault(
            SourcePlace.Of(type.GetMembers(field.Name)[0]),
            $"'{field.Name}' needs another name: {user} under this one."
        );

    /// <summary>
    /// Asks ComponentReader, so that this check and the reader agree on which attributes make an
    /// index.
    /// </summary>
    static bool IsKey(ISymbol member) =>
        member
            .GetAttributes()
            .Any(attribute => ComponentReader.IndexOf(attribute) != IndexKind.None);

    static IEnumerable<Fault> OfAttributes(INamedTypeSymbol type, ComponentModel component)
    {
        // Add returns false for what a set holds already, so the first of two equal attributes
        // passes and the later one is marked.
        var events = new HashSet<(string?, string?)>();
        var cleanups = new HashSet<string?>();
        foreach (var attribute in type.GetAttributes())
        {
            var place = SourcePlace.Of(attribute);
            var arguments = attribute.ConstructorArguments;
            switch (attribute.AttributeClass?.Name)
            {
                case "FlagPrefixAttribute" when !component.IsFlag:
                    yield return new(
                        place,
                        $"'{type.Name}' has fields, so no flag needs a prefix: remove it."
                    );
                    break;
                // Reached by flags alone, as the case above takes the components with fields. The
                // '@' is cut off first because IsValidIdentifier judges the bare name and would
                // refuse it.
                case "FlagPrefixAttribute"
                    when !SyntaxFacts.IsValidIdentifier(component.Accessor.TrimStart('@')):
                    yield return new(
                        place,
                        $"'{component.Accessor}' can't be the name of a property: write one word in lower case, or \"\"."
                    );
                    break;
                // The third argument isn't part of the key: two attributes that differ in nothing
                // else are still the same event.
                case "EventAttribute" when arguments.Length == 3:
                    if (
                        !events.Add(
                            (arguments[0].Value?.ToString(), arguments[1].Value?.ToString())
                        )
                    )
                        yield return new(
                            place,
                            $"'{type.Name}' has this event already: remove one of the two."
                        );
                    break;
                // A unique component with no field or one passes. A unique one with two fields is
                // marked, and so is one that isn't unique, however few fields it has.
                case "SavedAttribute" when !component.IsUnique || component.Fields.Count > 1:
                    yield return new(
                        place,
                        $"'{type.Name}' isn't one value: only a [Unique] component with one field or none is saved by itself."
                    );
                    break;
                case "CleanupAttribute":
                    var context = ComponentReader.ContextOfCleanup(attribute);
                    // Null is a key like any context, so two attributes that both give null clash,
                    // while null and a named context don't.
                    if (!cleanups.Add(context))
                        yield return new(
                            place,
                            $"'{type.Name}' is cleaned up already: remove one of the two."
                        );
                    // Doesn't depend on the check above: an unknown context that is named twice
                    // gets both faults at its second attribute.
                    if (context is not null && !component.Contexts.Contains(context))
                        yield return new(
                            place,
                            $"'{type.Name}' doesn't belong to a context '{context}': name one of {string.Join(", ", component.Contexts)}."
                        );
                    break;
            }
        }
    }
}
