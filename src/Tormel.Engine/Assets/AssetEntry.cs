namespace Tormel.Engine.Assets;

/// <summary>How a thing of some name is made, and the shared one once it is there.</summary>
sealed class AssetEntry(string name, Func<object> make, string[] labels)
{
    object? shared;
    int holders;

    public string[] Labels { get; } = labels;

    public T Make<T>()
        where T : class => As<T>(make());

    public T Share<T>()
        where T : class => As<T>(shared ??= make());

    public void Hold() => holders++;

    public void Release()
    {
        holders--;
        LetGoIfFree();
    }

    public void LetGoIfFree()
    {
        if (holders > 0)
            return;
        (shared as IDisposable)?.Dispose();
        shared = null;
    }

    T As<T>(object thing)
        where T : class =>
        thing as T
        ?? throw new InvalidCastException(
            $"\"{name}\" is a {thing.GetType().Name}, not a {typeof(T).Name}."
        );
}
