namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Buttons;

/// <summary>A tool that was never used hops a little on its plate, after all badges have had their turn.</summary>
sealed class ToolHop : TurnTaking
{
    const float Height = 12;

    protected override void Build(Timeline round, RestPose rest) =>
        round
            .Then(Tweens.Offset(Node, rest.Offset + new Vector3(0, Height, 0), 0.2f))
            .Then(Turn(8, 0.1f))
            .Then(Turn(-8, 0.2f))
            .Then(Turn(0, 0.1f))
            .Then(Tweens.Offset(Node, rest.Offset, 0.25f).By(Ease.OutSine));
}
