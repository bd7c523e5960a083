namespace Tormel.Engine;

/// <summary>
/// A service that the game has once. It is made when it is first asked for and ends with the game: the next one
/// starts with a new one.
/// </summary>
public abstract class Singleton<T> : IDisposable
    where T : Singleton<T>, new()
{
    static T? instance;

    static Singleton() => Statics.OnReset(GenericStaticReload);

    public static T Instance => instance ??= new T();

    protected static void GenericStaticReload()
    {
        var last = instance;
        instance = null;
        last?.Dispose();
    }

    public virtual void Dispose() { }
}
