using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.Tutorials.FirstLevels;

/// <summary>The block that a beginner should tap next: one that leaves, in sight, and near.</summary>
sealed class NextBlock(Contexts contexts)
{
    /// <summary>How far from the block's middle the finger may come towards the camera.</summary>
    const float Reach = 0.25f;

    readonly Group<GameEntity> idle = contexts.game.GetGroup(
        GameMatcher
            .AllOf(GameMatcher.BlockVolume, GameMatcher.MoveDirection, GameMatcher.Orientation)
            .NoneOf(GameMatcher.MovedOut, GameMatcher.FadingIn, GameMatcher.Destroyed)
    );

    public bool HasBlocks => idle.Count > 0;

    /// <summary>Where to put the finger; nothing when no block can move.</summary>
    public Vector3? Find()
    {
        if (TormelUtil.GetCameraTransform(contexts) is not { } rig)
            return null;
        var best = idle.Where(static block => FreeWay(block) > 0)
            .OrderByDescending(static block => FreeWay(block) >= BlockService.MoveOutThreshold)
            .ThenByDescending(block => IsInSight(block, PointOn(block, rig.Position)))
            .ThenBy(block => Vector3.Distance(block.orientation.Position, rig.Position))
            .FirstOrDefault();
        return best == null ? null : PointOn(best, rig.Position);
    }

    static int FreeWay(GameEntity block) =>
        block.isMovingBlocked
            ? 0
            : BlockService.GetMaximumMoveDistance(block, BlockService.GetWorldMoveDirection(block));

    static Vector3 PointOn(GameEntity block, Vector3 camera)
    {
        var middle = TormelUtil.GetRealBounds([.. BlockService.GetWorldVolume(block)]);
        return Vector3.Clamp(
            camera,
            middle.Min - new Vector3(Reach),
            middle.Max + new Vector3(Reach)
        );
    }

    /// <summary>A tap where the point is on the screen meets this very block.</summary>
    static bool IsInSight(GameEntity block, Vector3 point)
    {
        if (Host.Current.Scene.MainCamera is not { } camera)
            return false;
        var seen = camera.WorldToScreen(point);
        return Host.Current.Scene.Colliders.Ray(
                camera.ScreenPointToRay(new(seen.X, seen.Y)),
                out var hit
            )
            && hit.Node.GetInParents<BlockView>()?.LinkedEntity == block;
    }
}
