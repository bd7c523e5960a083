using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Blocks.Looks;

namespace Tormel.Game.Features.Progression.Puzzles;

/// <summary>A piece that lies among the blocks, always turned to the player. Pressed, it flies off.</summary>
[ViewAsset("Tormel PuzzleBlock")]
sealed class PuzzlePieceView : FoundThingView, ITormelCollectedListener
{
    const float LeaveTime = 0.3f;
    const float ModelSize = 1.25f;

    static readonly Color blue = Color.Hex(0x1C93FF);

    Node piece = null!;

    protected override void Make()
    {
        base.Make();
        piece = Add("puzzle-piece", blue);
        piece.LocalScale = new(ModelSize);
    }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        ListenLater(() => Scope.Listen<ITormelCollectedListener>(this, entity));
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        if (IsLinked && !LinkedEntity.isFadingIn && Host.Current.Scene.MainCamera is { } camera)
            piece.Rotation = camera.Node.Rotation;
    }

    protected override void Press() => LinkedEntity.isTormelCollected = true;

    public void OnTormelCollected(GameEntity entity)
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium);
        Sounds.Play(Sound.ItemFound);
        if (Host.Current.Scene.MainCamera is { } camera && Contexts.game.hasCurrentLevelUiView)
        {
            var from = camera.WorldToScreen(Node.Position);
            var label = Contexts.game.currentLevelUiView.Value;
            FlyingIcons.Send("puzzle", new(from.X, from.Y), label.ScreenRect.Center, 1);
        }
        Timeline
            .In(Scope)
            .Then(Tweens.Scale(Node, 0, LeaveTime).By(Ease.InBack))
            .OnComplete(() => Node.Active = false);
    }
}
