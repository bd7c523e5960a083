using System.Runtime.InteropServices;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>All models of one kind and finish: one call to the graphics card.</summary>
public sealed class InstanceGroup(string model, Finish finish, bool isTranslucent, bool isInPile)
{
    Instance[] instances = new Instance[64];
    float[] depths = new float[64];

    public string Model { get; } = model;
    public Finish Finish { get; } = finish;
    public bool IsTranslucent { get; } = isTranslucent;
    public bool IsInPile { get; } = isInPile;
    public int Count { get; private set; }

    /// <summary>Place of its first instance in the frame's buffer.</summary>
    public int First { get; set; }

    /// <summary>How many of them the last picture had.</summary>
    public int Sent { get; set; }

    public ReadOnlySpan<Instance> Instances => instances.AsSpan(0, Count);

    /// <summary>A number that changes with any of its instances.</summary>
    public int Look
    {
        get
        {
            var look = new HashCode();
            look.AddBytes(MemoryMarshal.AsBytes(Instances));
            return look.ToHashCode();
        }
    }

    /// <summary>The same for their places and sizes alone.</summary>
    public int Shape
    {
        get
        {
            var shape = new HashCode();
            foreach (ref readonly var instance in Instances)
                shape.Add((instance.PlaceX, instance.PlaceY, instance.PlaceZ, instance.Size));
            return shape.ToHashCode();
        }
    }

    public void Clear() => Count = 0;

    public void Add(in Instance instance, float depth)
    {
        if (Count == instances.Length)
        {
            Array.Resize(ref instances, Count * 2);
            Array.Resize(ref depths, Count * 2);
        }
        instances[Count] = instance;
        // Solid things from front to back spare the hidden ones, translucent ones need it the other way round.
        depths[Count++] = IsTranslucent ? -depth : depth;
    }

    public void RemoveAll(Predicate<Instance> match)
    {
        var kept = 0;
        for (var i = 0; i < Count; i++)
        {
            if (match(instances[i]))
                continue;
            instances[kept] = instances[i];
            depths[kept++] = depths[i];
        }
        Count = kept;
    }

    public void Sort() => depths.AsSpan(0, Count).Sort(instances.AsSpan(0, Count));
}
