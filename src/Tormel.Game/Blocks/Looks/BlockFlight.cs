namespace Tormel.Game.Blocks.Looks;

/// <summary>The way out of the pile: a short squash, then faster and faster, with ribbons behind.</summary>
static class BlockFlight
{
    const float SquashSeconds = 0.05f;
    const float FlightSeconds = 0.45f;
    const float FadeSeconds = 0.1f;
    const float Cells = 12;
    const float SpinDegrees = 20;

    public static Timeline Start(Node block, BlockModel model, Vector3 direction)
    {
        FollowCamera(block);
        var target = block.LocalPosition + ToParent(block, direction) * Cells;
        model.ShowTrail(direction);
        return Timeline
            .In(Host.Current.Scope)
            .Then(model.Squash(0.94f, SquashSeconds))
            .Then(Tweens.LocalMove(block, target, FlightSeconds).By(Ease.InQuad))
            .With(model.Squash(1, SquashSeconds))
            .With(Tweens.RotateByLocal(block, new(0, 0, SpinDegrees), FlightSeconds))
            .At(
                SquashSeconds + FlightSeconds - FadeSeconds,
                Tweens.Float(1, 0, FadeSeconds, model.Fade)
            );
    }

    /// <summary>The flight goes on straight for the eye while the player turns the pile.</summary>
    static void FollowCamera(Node block)
    {
        if (Host.Current.Scene.MainCamera is { } camera)
            block.SetParent(camera.Node);
    }

    static Vector3 ToParent(Node block, Vector3 direction) =>
        block.Parent is { } parent
            ? Vector3.Transform(direction, Quaternion.Inverse(parent.Rotation))
            : direction;
}
