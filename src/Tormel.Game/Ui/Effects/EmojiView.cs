namespace Tormel.Game.Ui.Effects;

/// <summary>A face that says how it went: it jumps for joy, or sinks into itself.</summary>
public sealed class EmojiView : UiIcon
{
    static readonly string[] glad = ["happy", "cool", "love", "wow"];

    public EmojiView(bool isGlad, float size = 240)
        : base(isGlad ? glad[RandomService.View.Int(glad.Length)] : "sad", size)
    {
        Add<UiAnimation>(isGlad ? new Jumping() : new Sighing());
    }

    sealed class Sighing : UiAnimation
    {
        protected override void Build(Timeline round) => Squeeze(round, Element);

        protected override void Rest() => Element.LocalScale = Vector3.One;
    }

    sealed class Jumping : UiAnimation
    {
        const float Height = 70;

        protected override void Build(Timeline round)
        {
            Squeeze(round, Element);
            round.At(
                0.2f,
                Tweens
                    .Float(0, 1, 0.6f, t => Element.Lift = Height * 4 * t * (1 - t))
                    .By(Ease.Linear)
            );
            foreach (var degrees in (ReadOnlySpan<float>)[-12, 10, 0])
                round.Then(
                    Tweens.LocalRotate(
                        Element,
                        Quaternion.CreateFromAxisAngle(Vector3.UnitZ, degrees * MathF.PI / 180),
                        0.15f
                    )
                );
            round.Wait(0.8f);
        }

        protected override void Rest()
        {
            Element.LocalScale = Vector3.One;
            Element.LocalRotation = Quaternion.Identity;
            Element.Lift = 0;
        }
    }

    static void Squeeze(Timeline round, Element element) =>
        round
            .Then(Tweens.Scale(element, new Vector3(1.05f, 0.95f, 1), 0.2f))
            .Then(Tweens.Scale(element, 1, 0.25f));
}
