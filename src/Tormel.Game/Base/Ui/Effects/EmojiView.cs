namespace Tormel.Game.Base.Ui.Effects;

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
        protected override void Build(Timeline round, RestPose rest) => Squeeze(round, Node);
    }

    sealed class Jumping : UiAnimation
    {
        const float Height = 70;

        protected override void Build(Timeline round, RestPose rest)
        {
            Squeeze(round, Node);
            round.At(
                0.2f,
                Tweens
                    .Float(0, 1, 0.6f, t =>
                        Node.LocalOffset = rest.Offset + Vector3.UnitY * Height * 4 * t * (1 - t)
                    )
                    .By(Ease.Linear)
            );
            foreach (var degrees in (ReadOnlySpan<float>)[-12, 10, 0])
                round.Then(Turn(degrees, 0.15f));
            round.Wait(0.8f);
        }
    }

    static void Squeeze(Timeline round, Node node) =>
        round
            .Then(Tweens.Scale(node, new Vector3(1.05f, 0.95f, 1), 0.2f))
            .Then(Tweens.Scale(node, 1, 0.25f));
}
