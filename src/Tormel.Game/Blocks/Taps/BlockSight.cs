using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Blocks.Taps;

/// <summary>Which blocks a player can see and press without turning the pile.</summary>
public static class BlockSight
{
    const float Face = 0.48f;

    /// <summary>How far from the middle of a face it is looked at, too, when something covers the middle.</summary>
    const float Aside = 0.3f;

    /// <summary>A screen point at which a press meets this very block; nothing when it is hidden.</summary>
    public static Vector2? PointOn(GameEntity block) =>
        // The far sides lie behind other parts of the block, which may be all that can be seen of it.
        PointOn(block, isNear: true) ?? PointOn(block, isNear: false);

    static Vector2? PointOn(GameEntity block, bool isNear)
    {
        var node = ((BlockView)block.view.Value).Node;
        var eye = node.ToLocal(Host.Current.Scene.MainCamera!.Node.Position);
        foreach (var cell in block.blockVolume.Values)
        foreach (var side in BlockService.Directions)
        {
            var normal = (Vector3)side;
            var middle = cell + normal * Face;
            if (Vector3.Dot(eye - middle, normal) > 0 != isNear)
                continue;
            var across = new Vector3(normal.Y, normal.Z, normal.X) * Aside;
            var along = new Vector3(normal.Z, normal.X, normal.Y) * Aside;
            foreach (var corner in (ReadOnlySpan<Vector3>)[default, along, -along, across, -across])
                if (PointAt(node, middle + corner) is { } point)
                    return point;
        }
        return null;
    }

    /// <summary>Where a point of a block is on the screen, if nothing lies before it there.</summary>
    public static Vector2? PointAt(Node block, Vector3 spot)
    {
        var host = Host.Current;
        var camera = host.Scene.MainCamera!;
        var seen = camera.WorldToScreen(block.ToWorld(spot));
        var point = new Vector2(seen.X, seen.Y);
        return
            host.Screen.Area.Contains(point)
            && host.Scene.Colliders.Ray(camera.ScreenPointToRay(point), out var hit)
            && hit.Node == block
            && host.Interface.Find(point) == null
            ? point
            : null;
    }
}
