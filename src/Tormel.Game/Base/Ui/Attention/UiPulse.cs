/*
 * Shrinks the node to 95 percent and lets it grow back more slowly, 1.07 seconds a round. Each
 * round ends at the rest scale, where the next begins.
 */
namespace Tormel.Game.Base.Ui.Attention;

/// <summary>Breathes.</summary>
public sealed class UiPulse : UiAnimation
{
    protected override float CalmTime => 0.6f;

    protected override void Build(Timeline round, RestPose rest) =>
        round
            .Wait(0.07f)
            .Then(Tweens.Scale(Node, rest.Scale * 0.95f, 0.3f).By(Ease.InOutSine))
            .Wait(0.1f)
            .Then(Tweens.Scale(Node, rest.Scale, 0.6f).By(Ease.InOutSine));
}
