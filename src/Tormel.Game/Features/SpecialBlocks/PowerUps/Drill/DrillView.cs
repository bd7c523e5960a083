using Tormel.Game.Blocks.Effects;
using Tormel.Game.Blocks.Looks;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Game.Features.SpecialBlocks.PowerUps.Drill;

/// <summary>Stops for a moment at each block, then flies on and away.</summary>
[ViewAsset("DrillV2Block")]
sealed class DrillView : StageView
{
    const float ShrinkSeconds = 0.6f;
    const float CellsPerSecond = 10;
    const float FlightCells = 100;
    const float DegreesPerSecond = 720;

    static readonly BitsLook crumbs = new(
        new("crumb"),
        Count: 6,
        Speed: 3,
        Colors: [Color.Hex(0xFFC531), Color.White]
    );

    public static void Crumble(Vector3 place) => Bits.Burst(crumbs, place, Color.White);

    protected override void Make()
    {
        new Node("motor", Node).Add(new ModelRenderer { Model = "drill-motor" });
        new Node("bit", Node)
            .Add(new ModelRenderer { Model = "drill-bit" })
            .Node.Add(new Turning());
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var block = entity.powerUpBlockToReplace.Value;
        Node.Position = BlockService.PlaceOf(block);
        Node.Rotation = block.orientation.Rotation;
        Node.LocalScale = Vector3.Zero;
        var motion = Timeline
            .In(Scope)
            .At(0.5f, Tweens.Scale(Node, 1, 0.5f).By(Ease.OutBack))
            .At(DrillTool.GrowSeconds, static () => Sounds.Play(Sound.Drill));
        foreach (var target in DrillTool.FindTargets(block))
            motion.Then(Tweens.Move(Node, BlockService.PlaceOf(target), DrillTool.SecondsPerBlock));
        motion.Then(
            Tweens
                .Move(
                    Node,
                    Node.Position + Node.Forward * FlightCells,
                    FlightCells / CellsPerSecond
                )
                .By(Ease.Linear)
        );
        if (block is { hasView: true, view.Value: BlockView view })
            Timeline
                .In(Scope)
                .Then(Tweens.Scale(view.Visuals.Node, 0, ShrinkSeconds).By(Ease.InBack));
    }

    sealed class Turning : Behaviour
    {
        protected override void OnUpdate() =>
            Node.LocalRotation *= Rotations.FromEuler(
                0,
                0,
                DegreesPerSecond * Host.Current.Clock.Delta
            );
    }
}
