/*
 * Lifts the node by Height, wiggles it about its middle position and sets it down, 1.2 seconds a
 * round. Both offsets are reckoned from the rest pose, so repeated rounds don't drift.
 */
namespace Tormel.Game.Base.Ui.Attention;

/// <summary>Hops and wiggles: a badge that wants to be seen.</summary>
public sealed class UiNotification : UiAnimation
{
    const float Height = 30;

    protected override void Build(Timeline round, RestPose rest) =>
        round
            .Then(Tweens.Offset(Node, rest.Offset + new Vector3(0, Height, 0), 0.3f))
            .Then(Turn(10, 0.1f))
            .Then(Turn(-10, 0.2f))
            .Then(Turn(10, 0.2f))
            .Then(Turn(0, 0.1f))
            .Then(Tweens.Offset(Node, rest.Offset, 0.3f));
}
