using Tormel.Engine.Assets;

namespace Tormel.Library.Loading;

/// <summary>A pool that tells its owner when a thing goes out (true) and comes back (false), to show or hide it.</summary>
public sealed class ResetableObjectPool<T>(Func<T> make, Action<T, bool>? reset = null)
    : ObjectPool<T>(make)
{
    public override T Get()
    {
        var thing = base.Get();
        reset?.Invoke(thing, true);
        return thing;
    }

    public override void Push(T thing)
    {
        base.Push(thing);
        reset?.Invoke(thing, false);
    }
}
