using Tormel.Game.Ui.Views;

namespace Tormel.Game.Blocks.Looks;

/// <summary>What all block-like things share: their place in the pile and the way they appear.</summary>
public abstract class BlockBaseView : StageView, IFadingInListener
{
    Timeline? appearing;

    protected Vector3 PlaceInPile => LinkedEntity.orientation.Position;

    protected Quaternion TurnInPile => LinkedEntity.orientation.Rotation;

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        Scope.Listen<IFadingInListener>(this, entity);
        Node.LocalPosition = PlaceInPile;
        Node.LocalRotation = TurnInPile;
        Node.LocalScale = Vector3.Zero;
    }

    /// <summary>Appears as soon as no popup hides the pile.</summary>
    public async void OnFadingIn(GameEntity entity)
    {
        await Scope.Until(static () => !ModalService.Instance.HasAnyModalUi);
        if (IsLinked && !entity.isDestroyed)
            Appear(entity);
    }

    /// <summary>Flies in from outside; blocks near the middle come first.</summary>
    void Appear(GameEntity entity)
    {
        var config = Configs.TormelEffects;
        var bounds = Contexts.game.levelBounds.Value;
        var place = PlaceInPile;
        var inwards = bounds.Center - place;
        inwards = inwards.Length() < 0.001f ? Vector3.UnitY : Vector3.Normalize(inwards);
        var rank = Vector3.Distance(place, bounds.Center) / bounds.Extents.Length();
        var delay = (rank + RandomService.View.Float(0, rank)) * config.FadeInOffset;

        appearing?.Stop();
        Node.LocalScale = Vector3.Zero;
        Node.LocalPosition = place - inwards * config.FadeInDistance;
        Node.LocalRotation = Rotations.FromEuler(RandomService.View.Vector3(new(-360), new(360)));
        var seconds = config.FadeInDuration;
        appearing = Timeline
            .In(Scope)
            .At(delay, Tweens.Scale(Node, 1, seconds / 2))
            .At(delay, Tweens.LocalMove(Node, place, seconds).By(Ease.OutCubic))
            .At(delay, Tweens.LocalRotate(Node, TurnInPile, seconds * 0.95f).By(Ease.OutSine))
            .OnComplete(() => entity.isFadingIn = false);
    }
}
