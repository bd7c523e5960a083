using System.Diagnostics.CodeAnalysis;

namespace Tormel.Engine.Collections;

/// <summary>
/// Values by type. One stored for exactly the type asked for comes first, then the first stored one that the type can
/// stand for.
/// </summary>
public sealed class ByAssignableTypeStore<T>
{
    readonly OrderedDictionary<Type, T> values = [];

    public T this[Type key]
    {
        get => values[key];
        set => values[key] = value;
    }

    public bool TryGetAction(Type type, [MaybeNullWhen(false)] out T value)
    {
        if (values.TryGetValue(type, out value))
            return true;
        foreach (var (key, candidate) in values)
        {
            if (!key.IsAssignableFrom(type))
                continue;
            value = candidate;
            return true;
        }
        return false;
    }
}
