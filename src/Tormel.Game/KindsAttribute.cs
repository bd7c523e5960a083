namespace Tormel.Game;

/// <summary>
/// The classes that stand behind an interface in tuning files: a value says which one it is as "Kind".
/// </summary>
[AttributeUsage(AttributeTargets.Interface)]
public sealed class KindsAttribute(params Type[] kinds) : Attribute
{
    public IReadOnlyList<Type> Kinds { get; } = kinds;
}
