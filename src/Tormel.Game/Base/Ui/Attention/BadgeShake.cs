namespace Tormel.Game.Base.Ui.Attention;

/// <summary>A jump and a long shake, whenever it is this badge's turn.</summary>
public sealed class BadgeShake : TurnTaking
{
    protected override void Build(Timeline round, RestPose rest)
    {
        round.Then(Tweens.PunchScale(Node, new(0.3f), 0.4f, vibrato: 1));
        round.At(0.2f, Turn(30, 0.1f)).At(0.3f, Turn(-20, 0.2f));
        foreach (var degrees in (ReadOnlySpan<float>)[20, -10, 10])
            round.Then(Turn(degrees, 0.2f));
        round.Then(Turn(0, 0.1f)).Wait(0.5f);
    }
}
