namespace Tormel.Game;

/// <summary>
/// The classes that stand behind an interface or a base class in tuning files: a value says which one it is as "Kind".
/// </summary>
[AttributeUsage(AttributeTargets.Interface | AttributeTargets.Class)]
public sealed class KindsAttribute(params Type[] kinds) : Attribute
{
    public IReadOnlyList<Type> Kinds { get; } = kinds;
}
