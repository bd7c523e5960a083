/*
 * Shows paint as nodes that are tweened through the scene. Launch bends one drop from a screen
 * point to its target; on arrival it hands the node back, starts Splash and then calls the
 * caller's action. Take and Return keep idle nodes on a stack, so a model is made only when that
 * stack is empty. The motions run unscaled, in the scope that the caller gives.
 */
namespace Tormel.Game.Features.Skins.Paintballs;

/// <summary>Drops of paint on their way from the button to a building. They are used again and again.</summary>
sealed class PaintDrops(SceneView view)
{
    const float FlyingPaintBallDuration = 0.55f;
    const float AppearSeconds = 0.08f;
    const float AppearScale = 0.62f;
    const float ImpactScale = 0.34f;
    const float SplashSeconds = 0.28f;
    const int Splashes = 3;

    /// <summary>Cells that a drop begins closer to the player than the island.</summary>
    const float Nearer = 7;

    static readonly Color violet = Color.Hex(0x7B57F5);

    readonly Stack<Node> rest = [];

    /// <param name="from">A screen point.</param>
    /// <param name="side">1 or -1: the way it bends.</param>
    public void Launch(Vector2 from, Vector3 to, int side, Scope scope, Action landed)
    {
        var camera = view.Camera;
        var start = camera.ScreenToWorld(
            from,
            Vector3.Distance(camera.Node.Position, view.Middle) - Nearer
        );
        // Ends the flight a little in front of the target, on the side of the camera.
        to -= camera.Node.Forward * 0.4f;
        var way = to - start;
        var across = Vector3.Normalize(Vector3.Cross(way, camera.Node.Forward));
        // The bend grows with the distance: over a way of 10 the middle point moves 1.4 to 2
        // aside, and side picks the direction.
        var bend = across * way.Length() * RandomService.View.Float(0.14f, 0.2f) * side;
        var drop = Take();
        var flight = Timeline.In(scope);
        flight.Unscaled = true;
        flight.At(
            0,
            Tweens
                .BezierMove(drop, start, start + way / 2 + bend, to, FlyingPaintBallDuration)
                .By(Ease.InQuad)
        );
        flight.At(0, Tweens.Scale(drop, AppearScale, AppearSeconds));
        // Begins where the growing ends and lasts 0.55 - 0.08 = 0.47 seconds, so the drop reaches
        // its impact size just as it arrives.
        flight.At(
            AppearSeconds,
            Tweens.Scale(drop, ImpactScale, FlyingPaintBallDuration - AppearSeconds)
        );
        flight.OnComplete(() =>
        {
            // The node goes back first, so that the splash can take it up again at once.
            Return(drop);
            Splash(to, scope);
            landed();
        });
    }

    void Splash(Vector3 place, Scope scope)
    {
        var camera = view.Camera.Node;
        for (var i = 0; i < Splashes; i++)
        {
            var turn = RandomService.View.Float(0, MathF.Tau);
            // The extra 0.4 lifts the spray: its upward part runs from -0.6 to 1.4 instead of -1
            // to 1.
            var way = camera.Right * MathF.Cos(turn) + camera.Up * (MathF.Sin(turn) + 0.4f);
            var drop = Take();
            drop.Position = place;
            drop.LocalScale = new(0.14f);
            var motion = Timeline.In(scope);
            motion.Unscaled = true;
            motion.At(0, Tweens.Move(drop, place + way * 0.42f, SplashSeconds).By(Ease.OutQuad));
            motion.At(0, Tweens.Scale(drop, 0, SplashSeconds).By(Ease.InQuad));
            motion.OnComplete(() => Return(drop));
        }
    }

    Node Take()
    {
        if (!rest.TryPop(out var drop))
        {
            var model = view.Put("paintball");
            model.Color = violet;
            model.IsInPile = false;
            drop = model.Node;
        }
        // A used node still has the size it ended with, so it is reset here; Splash then sets its
        // own.
        drop.LocalScale = Vector3.Zero;
        drop.Active = true;
        return drop;
    }

    void Return(Node drop)
    {
        drop.Active = false;
        rest.Push(drop);
    }
}
