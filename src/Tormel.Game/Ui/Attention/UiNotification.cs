namespace Tormel.Game.Ui.Attention;

/// <summary>Hops and wiggles: a badge that wants to be seen.</summary>
public sealed class UiNotification : UiAnimation
{
    const float Height = 30;

    protected override void Build(Timeline round) =>
        round
            .Then(Hop(0, Height))
            .Then(Turn(10, 0.1f))
            .Then(Turn(-10, 0.2f))
            .Then(Turn(10, 0.2f))
            .Then(Turn(0, 0.1f))
            .Then(Hop(Height, 0));

    protected override void Rest() => Element.Lift = 0;

    Tween Hop(float from, float to) =>
        Tweens.Float(from, to, 0.3f, height => Element.Lift = height);

    Tween Turn(float degrees, float seconds) =>
        Tweens.LocalRotate(
            Element,
            Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180),
            seconds
        );
}
