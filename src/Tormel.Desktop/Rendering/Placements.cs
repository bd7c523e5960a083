using System.Numerics;
using Tormel.Engine;
using Tormel.Engine.Scene;

namespace Tormel.Desktop.Rendering;

/// <summary>
/// Where things were before the last step of the game. The picture shows a moment between then and now, so motion
/// is even whatever the display's rate.
/// </summary>
public sealed class Placements
{
    // Further than this in one step is a jump, not a movement.
    const float LongestMove = 2;

    readonly Dictionary<Node, Matrix4x4> before = [];

    /// <summary>From 0, the moment before the last step, to 1, the moment after it.</summary>
    public float Share { get; set; } = 1;

    public void Remember(Host host)
    {
        before.Clear();
        Remember(host.Scene);
        foreach (var view in host.Interface.SceneViews)
            Remember(view.Scene);
    }

    void Remember(SceneTree scene)
    {
        foreach (var model in scene.Models)
            before[model.Node] = model.Node.World;
        foreach (var trail in scene.Trails)
            before[trail.Node] = trail.Node.World;
        if (scene.MainCamera is { } camera)
            before[camera.Node] = camera.Node.World;
    }

    public Matrix4x4 Of(Node node)
    {
        var now = node.World;
        // Between two equal places rounding would find a third.
        if (Share >= 1 || !before.TryGetValue(node, out var old) || old == now)
            return now;
        var jumped =
            Vector3.DistanceSquared(old.Translation, now.Translation) > LongestMove * LongestMove;
        return jumped ? now : Matrix4x4.Lerp(old, now, Share);
    }
}
