/*
 * Works out the curve of a thrown bomb: start, control point, end and duration. HoldBombSystem
 * calls AtRandom for a mere tap and Aimed for a swing. Both take their target from Candidates and
 * fall back on a point in space when there are no blocks. Both need the scene to have a main
 * camera.
 */
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.Bombs;

/// <summary>Where a bomb flies.</summary>
static class BombThrow
{
    const float FarAway = 20;

    static ITormelBombConfig Config => Configs.TormelBomb;

    static SceneCamera Camera => Host.Current.Scene.MainCamera!;

    /// <summary>In a high arc to any block.</summary>
    public static ThrowData AtRandom(Vector3 from)
    {
        var blocks = Candidates();
        var target =
            blocks.Length > 0
                ? BlockService.PlaceOf(RandomService.Game.Element(blocks))
                : Contexts.sharedInstance.game.levelBounds.Value.Center;
        var shape = Config.ThrowCurvePositionFactor;
        var way = target - from;
        // With a shape of (0.5, 0.4) and a way 10 long, the control point lies 5 along the way and
        // 4 up, as the camera sees up.
        var top = from + way * Math.Clamp(shape.X, 0, 1) + Camera.Node.Up * shape.Y * way.Length();
        return new(from, top, target, Config.ThrowDuration);
    }

    /// <summary>To the block that lies nearest to where the swing leads.</summary>
    public static ThrowData Aimed(Vector3 from, Vector2 start, Vector2 end)
    {
        // Carries the swing on beyond the finger: with an intensity of 0.5, a swing from x 100 to
        // x 200 aims at x 250.
        var ray = Camera.ScreenPointToRay(start + (end - start) * (Config.ThrowIntensity + 1));
        var blocks = Candidates();
        var target =
            blocks.Length > 0
                ? BlockService.PlaceOf(
                    blocks.MinBy(block => DistanceTo(ray, BlockService.PlaceOf(block)))!
                )
                : Camera.ScreenPointToRay(start).At(FarAway);
        var way = Vector3.Distance(Camera.Node.Position, target);
        return new(
            from,
            ray.At(Config.ThrowCurvePositionFactor.X * way),
            target,
            Config.ThrowDuration
        );
    }

    static GameEntity[] Candidates()
    {
        // Other blocks are targets only when no plain one is left.
        var plain = BlockService.BlockGroup.Where(BlockRoles.IsPlain).ToArray();
        return plain.Length > 0 ? plain : BlockService.BlockGroup.GetEntities();
    }

    /// <summary>
    /// The cross product with a unit direction has the length of the shortest way from the place to
    /// the ray's line.
    /// </summary>
    static float DistanceTo(Ray ray, Vector3 place) =>
        Vector3.Cross(Vector3.Normalize(ray.Direction), place - ray.Origin).Length();
}
