using Tormel.Game.Features.Modes.Framework.Visuals;

namespace Tormel.Game.Features.Modes.MatchBlocks;

/// <summary>Has the colour and the body of its kind, and knows the ways into the row and out of it.</summary>
[ViewAsset("MatchBlock")]
sealed class MatchBlockView : DressedBlockView, IMatchBlockBlockTypeIdListener
{
    const float FlightSeconds = 0.65f;
    const float SlideSeconds = 0.4f;
    const float InRowSize = 0.7f;

    /// <summary>So far it flies out of the pile before it turns towards the row.</summary>
    const float WayOut = 8;

    static readonly Color alarm = Color.Hex(0xFF5550);
    static readonly Quaternion inRowTurn = Rotations.FromEuler(0, 45, 0);

    Timeline? motion;

    /// <summary>Where it stands in the row, or is about to.</summary>
    public Node? Tile { get; private set; }

    Color Kind =>
        LinkedEntity.hasMatchBlockBlockTypeId
            ? Configs.TormelMatchBlock.BlockColors.GetAtIndexWrapped(
                LinkedEntity.matchBlockBlockTypeId.Value
            )
            : Paper;

    protected override string Model => KindLooks.ModelFor(Kind);

    public override void Link(Contexts contexts, GameEntity entity)
    {
        Tile = null;
        base.Link(contexts, entity);
        Scope.Listen<IMatchBlockBlockTypeIdListener>(this, entity);
    }

    protected override void Dress()
    {
        Body.HasArrow = Tile == null;
        Body.Color = Kind;
    }

    public void OnMatchBlockBlockTypeId(GameEntity entity, int value) => UpdateBlocks();

    /// <summary>Out of the pile in a bow; a golden one takes the straight way.</summary>
    public void FlyTo(Node tile)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        var way = Vector3.Transform(Vector3.UnitZ, LinkedEntity.orientation.Rotation);
        var start = Node.Position;
        var over = LinkedEntity.wasGoldenMatchBlock ? start : start + way * WayOut;
        Enter(tile);
        var flight = Tweens.LocalBezierMove(
            Node,
            Node.LocalPosition,
            tile.ToLocal(over),
            Vector3.Zero,
            FlightSeconds
        );
        motion = Move(flight.By(Ease.InOutSine))
            .With(Tweens.Scale(Node, InRowSize, FlightSeconds / 2), FlightSeconds / 2)
            .With(Tweens.LocalRotate(Node, inRowTurn, FlightSeconds / 2), FlightSeconds / 2);
        Land();
    }

    public void SlideTo(Node tile)
    {
        Enter(tile);
        motion = Move(Tweens.LocalMove(Node, Vector3.Zero, SlideSeconds).By(Ease.InOutBack))
            .With(Tweens.Scale(Node, InRowSize, SlideSeconds))
            .With(Tweens.LocalRotate(Node, inRowTurn, SlideSeconds));
        Land();
    }

    /// <summary>Three of a kind meet in the middle one and are gone.</summary>
    /// <param name="place">-1 on the left, 0 in the middle, 1 on the right.</param>
    public void Meet(int place) =>
        motion = Move(Tweens.LocalMove(Node, new(-place, 0, 0), 0.15f).By(Ease.InBack))
            .With(Tweens.Scale(Node, 0.8f, 0.1f).By(Ease.OutBack), 0.05f)
            .OnComplete(() => Node.LocalScale = Vector3.Zero);

    /// <summary>The row is full.</summary>
    public void Flash(float delay) =>
        Timeline
            .In(Scope)
            .Wait(delay)
            .Then(Tweens.Float(0, 0.5f, 0.15f, Redden))
            .Then(Tweens.Float(0.5f, 0, 0.15f, Redden));

    public void GoBack()
    {
        Tile = null;
        Node.SetParent(null);
        UpdateBlocks();
        var home = LinkedEntity.orientation;
        motion = Move(Tweens.LocalMove(Node, home.Position, FlightSeconds).By(Ease.InBack))
            .With(Tweens.Scale(Node, 1, FlightSeconds))
            .With(Tweens.LocalRotate(Node, home.Rotation, FlightSeconds));
        Land();
    }

    void Enter(Node tile)
    {
        Tile = tile;
        Node.SetParent(tile);
        Visuals.IsInPile = false;
        UpdateBlocks();
    }

    Timeline Move(Tween tween)
    {
        motion?.Stop();
        return Timeline.In(Scope).Then(tween);
    }

    void Land()
    {
        var block = LinkedEntity;
        motion!.OnComplete(() =>
        {
            Visuals.IsInPile = Tile == null;
            if (block.isEnabled)
                block.isMatchBlockMoving = false;
        });
    }

    void Redden(float share) => Body.Color = Color.Lerp(Kind, alarm, share);
}
