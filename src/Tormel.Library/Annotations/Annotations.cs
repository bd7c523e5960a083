namespace Tormel.Library.Annotations;

// Notes for tools that edit files. The game never reads them.

/// <summary>The field holds one of several kinds of things, which the author picks.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class SelectImplementationAttribute(
    bool displayLabel = true,
    bool forceExpanded = false,
    params Type[]? ignoreTypes
) : Attribute
{
    public bool DisplayLabel { get; } = displayLabel;
    public bool ForceExpanded { get; } = forceExpanded;
    public Type[] IgnoreTypes { get; } = ignoreTypes ?? [];
}

/// <summary>The name under which this kind is offered.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SelectImplementationCustomDisplayNameAttribute(string customDisplayName)
    : Attribute
{
    public string CustomDisplayName { get; } = customDisplayName;
}

/// <summary>The kind that is chosen until the author picks another.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class SelectImplementationDefaultTypeAttribute : Attribute;

[AttributeUsage(AttributeTargets.Class)]
public sealed class SelectImplementationTooltipAttribute(string tooltip) : Attribute
{
    public string Tooltip { get; } = tooltip;
}

/// <summary>Left out of the names of all kinds of this thing.</summary>
[AttributeUsage(AttributeTargets.Class | AttributeTargets.Interface)]
public sealed class SelectImplementationTrimDisplayNameAttribute(string trimDisplayNameValue)
    : Attribute
{
    public string TrimDisplayNameValue { get; } = trimDisplayNameValue;
}

/// <summary>The field holds a behaviour of the node in another field.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ComponentOfAttribute(string fieldName) : Attribute
{
    public string FieldName { get; } = fieldName;
}

/// <summary>The text names an asset.</summary>
[AttributeUsage(AttributeTargets.Field | AttributeTargets.Property)]
public sealed class ResSelectorAttribute : Attribute;

/// <summary>The class lists the values of an enumeration class.</summary>
[AttributeUsage(AttributeTargets.Class)]
public sealed class EnumerationAttribute(Type enumType) : Attribute
{
    public Type EnumType { get; } = enumType;
}
