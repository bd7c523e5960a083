namespace Tormel.Engine.Assets;

/// <summary>Keeps things that are dear to make for their next use; the last one given back comes first.</summary>
public class ObjectPool<T>(Func<T> make)
{
    readonly Stack<T> idle = [];

    public int Count => idle.Count;

    public virtual T Get() => idle.TryPop(out var thing) ? thing : make();

    public virtual void Push(T thing) => idle.Push(thing);

    /// <summary>Takes out everything that waits, for destroying it.</summary>
    public T[] Drain()
    {
        var all = idle.ToArray();
        idle.Clear();
        return all;
    }
}
