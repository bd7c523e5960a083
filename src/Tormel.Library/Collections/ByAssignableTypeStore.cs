namespace Tormel.Library.Collections;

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
        value = default;
        return TryGetAssignableKeyType(type, out var key) && values.TryGetValue(key, out value);
    }

    /// <summary>Under which type that value is stored.</summary>
    public bool TryGetAssignableKeyType(Type type, [NotNullWhen(true)] out Type? assignableKeyType)
    {
        assignableKeyType = values.ContainsKey(type)
            ? type
            : values.Keys.FirstOrDefault(key => key.IsAssignableFrom(type));
        return assignableKeyType != null;
    }
}
