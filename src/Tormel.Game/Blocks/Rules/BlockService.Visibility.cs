using System.Diagnostics.CodeAnalysis;
using Tormel.Game.Blocks.Layers;

namespace Tormel.Game.Blocks.Rules;

/// <summary>Which blocks the camera sees, and which it sees best.</summary>
public static partial class BlockService
{
    // A ray to a visible block ends on its surface, less than a cell from its middle.
    const float VisibleDistance = 1;

    public static Vector3 CameraPosition => Host.Current.Scene.MainCamera!.Node.Position;

    /// <summary>The middle of the block's own cell, in whatever layer it lies.</summary>
    public static Vector3 PlaceOf(GameEntity block) =>
        block.hasEndlessLayer
            ? PileLayers.ToWorld(
                Contexts.sharedInstance.game,
                block.orientation.Position,
                block.endlessLayer.Value
            )
            : block.orientation.Position;

    /// <summary>The block's place on the screen, from 0 to 1 on both axes.</summary>
    public static Vector2 GetScreenViewportPoint(GameEntity block)
    {
        var point = Host.Current.Scene.MainCamera!.WorldToViewport(block.orientation.Position);
        return new(point.X, point.Y);
    }

    public static bool IsVisible(GameEntity block)
    {
        if (DistanceToSight(block) is not { } distance)
            return false;
        Log.Info($"distance: {distance}");
        return distance < VisibleDistance;
    }

    /// <summary>The block that hides least behind others; false without blocks.</summary>
    public static bool TryGetMostVisibleBlock(
        [NotNullWhen(true)] out GameEntity? mostVisible,
        ICollection<GameEntity>? excludeBlocks = null
    )
    {
        mostVisible = BlockGroup.FirstOrDefault();
        var shortest = float.MaxValue;
        foreach (var block in BlockGroup)
        {
            if (excludeBlocks?.Contains(block) == true)
                continue;
            if (DistanceToSight(block) is not { } distance || distance >= shortest)
                continue;
            mostVisible = block;
            shortest = distance;
        }
        return mostVisible != null;
    }

    /// <summary>A block in sight, or any block when none is.</summary>
    public static GameEntity? GetFirstVisibleBlock(ICollection<GameEntity>? excludeBlocks = null)
    {
        foreach (var block in BlockGroup)
            if (excludeBlocks?.Contains(block) != true && DistanceToSight(block) < VisibleDistance)
                return block;
        Log.Warn("Could not find a visible block!");
        return BlockGroup.Count == 0 ? null : RandomService.Game.Element(BlockGroup.GetEntities());
    }

    /// <summary>From the block's middle to where the look at it ends; null when the look meets nothing.</summary>
    static float? DistanceToSight(GameEntity block)
    {
        var position = (Vector3)block.orientation.Position;
        var way = position - CameraPosition;
        var scene = Host.Current.Scene;
        return way.Length() > 1e-5f && scene.Colliders.Ray(new(CameraPosition, way), out var hit)
            ? Vector3.Distance(hit.Point, position)
            : null;
    }
}
