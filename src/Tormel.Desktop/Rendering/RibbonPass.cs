using System.Numerics;
using System.Runtime.InteropServices;
using Raylib_cs;
using Tormel.Desktop.Rendering.Models;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>Speed ribbons behind moving blocks: nothing at the tail, strongest at the block.</summary>
public sealed unsafe class RibbonPass : IDisposable
{
    const int MostCorners = 9 * 256;

    // Cells behind the block's middle: from nothing at its back to full strength.
    const float Near = 0.5f;
    const float Full = 0.85f;

    // Where each ribbon leaves the block's back, its width and strength, and how far its tail is.
    static readonly (Vector2 At, float Width, float Strength, float Length)[] shapes =
    [
        (new(-0.42f, 0.10f), 0.7f, 1, 0.86f),
        (new(-0.10f, 0.40f), 1, 0.88f, 0.93f),
        (new(0.26f, 0.38f), 0.6f, 1, 0.73f),
        (new(0.44f, 0.05f), 0.5f, 0.7f, 0.7f),
        (new(0.10f, 0.44f), 0.4f, 0.85f, 1),
        (new(-0.30f, 0.30f), 0.4f, 0.75f, 0.8f),
    ];

    readonly ShaderProgram shader = new("ribbon.vert", "ribbon.frag");
    readonly List<Corner> corners = [];
    readonly Corner[] sent = new Corner[MostCorners];
    readonly uint array = Rlgl.LoadVertexArray();
    readonly uint buffer;
    int sentCount;

    public RibbonPass()
    {
        Rlgl.EnableVertexArray(array);
        buffer = Rlgl.LoadVertexBuffer(null, MostCorners * sizeof(Corner), true);
        Rlgl.SetVertexAttribute(0, 3, 0x1406, false, sizeof(Corner), 0);
        Rlgl.EnableVertexAttribute(0);
        Rlgl.SetVertexAttribute(1, 4, 0x1401, true, sizeof(Corner), 12);
        Rlgl.EnableVertexAttribute(1);
        Rlgl.DisableVertexArray();
    }

    /// <summary>Answers whether any ribbon moved.</summary>
    public bool Collect(SceneTree scene, Placements placements, Vector3 eye)
    {
        corners.Clear();
        foreach (var trail in scene.Trails)
            Add(trail, placements.Of(trail.Node), eye);
        var now = CollectionsMarshal.AsSpan(corners);
        if (now.Length > MostCorners)
            now = now[..MostCorners];
        if (now.SequenceEqual(sent.AsSpan(0, sentCount)))
            return false;
        now.CopyTo(sent);
        sentCount = now.Length;
        fixed (Corner* data = sent)
            Rlgl.UpdateVertexBuffer(buffer, data, sentCount * sizeof(Corner), 0);
        return true;
    }

    /// <summary>Answers with the number of calls.</summary>
    public int Draw(CameraView view)
    {
        if (sentCount == 0)
            return 0;
        GraphicsState.Translucent();
        Rlgl.DisableBackfaceCulling();
        shader.Use();
        shader.Set("viewProjection", view.ViewProjection);
        Rlgl.EnableVertexArray(array);
        Rlgl.DrawVertexArray(0, sentCount);
        GraphicsState.Reset();
        return 1;
    }

    public void Dispose()
    {
        shader.Dispose();
        Rlgl.UnloadVertexArray(array);
        Rlgl.UnloadVertexBuffer(buffer);
    }

    void Add(TrailRenderer trail, in Matrix4x4 place, Vector3 eye)
    {
        if (trail.Alpha <= 0 || trail.Length <= 0)
            return;
        var forward = Vector3.Normalize(Vector3.TransformNormal(trail.Direction, place));
        // Most ribbons leave the side of the block that the player sees.
        var seen = eye - place.Translation;
        var across = Vector3.Normalize(Vector3.Cross(forward, seen));
        var near = Vector3.Cross(across, forward);
        var count = Math.Min(trail.Ribbons, shapes.Length);
        for (var i = 0; i < count; i++)
        {
            var shape = shapes[i];
            var color = trail.Color;
            if (trail.Colors is { Length: > 0 } colors)
            {
                shape.At = new(Beside(i, count), 0.3f);
                shape.Width = 1;
                color = colors[i * colors.Length / count];
            }
            var start = place.Translation + across * shape.At.X + near * shape.At.Y;
            var head = start - forward * Full;
            var side = Vector3.Cross(forward, eye - head);
            side = Vector3.Normalize(side) * (trail.Width * shape.Width);
            var strong = color.WithAlpha(color.A * trail.Alpha * shape.Strength * 0.85f);
            corners.Add(
                new(
                    head - forward * trail.Length * shape.Length,
                    PackedColor.Pack(color.WithAlpha(0))
                )
            );
            corners.Add(new(head - side, PackedColor.Pack(strong)));
            corners.Add(new(head + side, PackedColor.Pack(strong)));
            // Its head is soft, or it would end in a bar across the back of the block.
            var back = start - forward * Near;
            var none = PackedColor.Pack(color.WithAlpha(0));
            corners.Add(new(head - side, PackedColor.Pack(strong)));
            corners.Add(new(head + side, PackedColor.Pack(strong)));
            corners.Add(new(back - side, none));
            corners.Add(new(back - side, none));
            corners.Add(new(head + side, PackedColor.Pack(strong)));
            corners.Add(new(back + side, none));
        }
    }

    /// <summary>Places at equal distances over the width of a block.</summary>
    static float Beside(int ribbon, int count) => 0.8f * ((ribbon + 0.5f) / count - 0.5f);

    [StructLayout(LayoutKind.Sequential)]
    readonly record struct Corner(Vector3 Position, uint Color);
}
