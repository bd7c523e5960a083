namespace Tormel.Engine;

/// <summary>A value that tells when it has become another one.</summary>
public sealed class Observable<T>(T initial)
{
    public event Action<T>? Changed;

    public T Value
    {
        get;
        set
        {
            if (EqualityComparer<T>.Default.Equals(field, value))
                return;
            field = value;
            Changed?.Invoke(value);
        }
    } = initial;
}
