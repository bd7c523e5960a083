namespace Tormel.Library.Collections;

/// <summary>A value in a file that may be left out. What it held before stays readable as <see cref="Value"/>.</summary>
public struct Optional<T>(T value, bool hasValue)
{
    public bool HasValue { get; set; } = hasValue;

    public T Value { get; set; } = value;

    public readonly T? Get() => HasValue ? Value : default;

    public readonly T Get(T defaultValue) => HasValue ? Value : defaultValue;

    public readonly bool TryGet(out T? value)
    {
        value = Get();
        return HasValue;
    }

    public readonly bool TryGet(T defaultValue, out T value)
    {
        value = Get(defaultValue);
        return HasValue;
    }

    public static implicit operator T(Optional<T> optional) => optional.Value;
}
