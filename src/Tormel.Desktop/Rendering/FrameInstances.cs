using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>Everything that this picture shows, grouped by what can be drawn at once.</summary>
public sealed unsafe class FrameInstances : IDisposable
{
    readonly Dictionary<(string, Finish, bool, bool), InstanceGroup> byKind = [];
    readonly List<InstanceGroup> groups = [];
    readonly List<Vector3> waiting = [];
    Instance[] sent = new Instance[256];
    uint buffer;
    int capacity;

    public IReadOnlyList<InstanceGroup> Groups => groups;
    public uint Buffer => buffer;

    /// <summary>Where the blocks are that wait within the pile.</summary>
    public IReadOnlyList<Vector3> Waiting => waiting;

    public void Clear()
    {
        foreach (var group in groups)
            group.Clear();
        waiting.Clear();
    }

    public void Collect(
        SceneTree scene,
        Placements placements,
        CameraView view,
        ModelLibrary models,
        SignSheet signs
    )
    {
        Clear();
        if (!scene.ShowsModels)
            return;
        var (eye, forward) = (view.Eye, view.Forward);
        foreach (var renderer in scene.Models)
        {
            if (renderer.Alpha <= 0.003f)
                continue;
            Instance instance = default;
            instance.Place(placements.Of(renderer.Node));
            instance.SizeAndArrow = new(
                renderer.Size,
                renderer.PaintedTo is { } level ? -0.001f - level
                    : renderer.HasArrow
                        ? 1
                            + (int)renderer.ArrowStyle
                            + (renderer.HasFrontDot ? 0 : 0.25f)
                            + (models.Data(renderer.Model).IsBall ? 0.125f : 0)
                    : 0
            );
            if (renderer.Sign is { } sign)
            {
                instance.Sign = new(signs.Find(sign.Name), sign.Size, 0, 0);
                instance.SignColor = PackedColor.Pack(sign.Color);
            }
            instance.Sign.Z = renderer.Fill;
            instance.Sign.W = renderer.IsCard ? 1 : -renderer.Rim;
            instance.FillColor = PackedColor.Pack(renderer.FillColor);
            instance.Color = PackedColor.Pack(renderer.LitColor.WithAlpha(renderer.Alpha));
            instance.Flash = PackedColor.Pack(renderer.Flash);
            instance.ArrowColor = PackedColor.Pack(renderer.LitArrowColor);
            if (renderer.WaitsInPile)
                waiting.Add(instance.Position);
            // Cards are drawn as clear things, which throw no shadow.
            var isTranslucent = renderer.Alpha < 0.997f || renderer.IsCard;
            var depth = Vector3.Dot(instance.Position - eye, forward);
            Group(renderer.Model, renderer.Finish, isTranslucent, renderer.IsInPile)
                .Add(instance, depth);
            foreach (var (part, finish) in models.Data(renderer.Model).OwnFinishes)
                Group(part, finish, isTranslucent, renderer.IsInPile).Add(instance, depth);
        }
    }

    public InstanceGroup Group(
        string model,
        Finish finish,
        bool isTranslucent = false,
        bool isInPile = true
    )
    {
        var kind = (model, finish, isTranslucent, isInPile);
        if (byKind.TryGetValue(kind, out var group))
            return group;
        group = new(model, finish, isTranslucent, isInPile);
        byKind.Add(kind, group);
        groups.Add(group);
        // Translucent things come after all solid ones.
        groups.Sort(static (a, b) => a.IsTranslucent.CompareTo(b.IsTranslucent));
        return group;
    }

    /// <summary>Hands the instances to the graphics card; false when they are those of the last picture.</summary>
    public bool Send()
    {
        var count = 0;
        var changed = false;
        foreach (var group in groups)
        {
            group.Sort();
            group.First = count;
            count += group.Count;
            // With another skin the very same instances stand in another group.
            changed |= group.Sent != group.Count;
            group.Sent = group.Count;
        }
        if (count > sent.Length)
            sent = new Instance[Math.Max(count, sent.Length * 2)];
        foreach (var group in groups)
        {
            var target = sent.AsSpan(group.First, group.Count);
            if (
                !changed
                && MemoryMarshal
                    .AsBytes(group.Instances)
                    .SequenceEqual(MemoryMarshal.AsBytes(target))
            )
                continue;
            changed = true;
            group.Instances.CopyTo(target);
        }
        if (changed && count > 0)
            Upload(count);
        return changed;
    }

    public void Dispose()
    {
        if (buffer != 0)
            Rlgl.UnloadVertexBuffer(buffer);
    }

    void Upload(int count)
    {
        fixed (Instance* data = sent)
        {
            if (count > capacity)
            {
                if (buffer != 0)
                    Rlgl.UnloadVertexBuffer(buffer);
                capacity = sent.Length;
                buffer = Rlgl.LoadVertexBuffer(data, capacity * Instance.Bytes, true);
            }
            else
                Rlgl.UpdateVertexBuffer(buffer, data, count * Instance.Bytes, 0);
        }
    }
}
