namespace Tormel.Game.Base.Ui.Effects;

/// <summary>Something that is seen for a moment: it places itself, plays and ends its own entity.</summary>
public abstract class EffectView : StageView
{
    /// <summary>Seconds until it is over.</summary>
    protected abstract float Duration { get; }

    public override void Link(Contexts contexts, GameEntity entity)
    {
        base.Link(contexts, entity);
        var place = entity.hasEffectPosition ? entity.effectPosition.Value : Vector3.Zero;
        // Without a parent it has a place on the screen.
        if (Node is Element && !entity.hasParent)
            Node.Position = place;
        else
            Node.LocalPosition = place;
        Node.LocalRotation = entity.hasEffectRotation
            ? entity.effectRotation.Value
            : Quaternion.Identity;
        Node.LocalScale = entity.hasEffectScale ? entity.effectScale.Value : Vector3.One;
        // Ends with the link, so that a view used again is not cut short by its last showing.
        Scope.After(Duration, () => entity.isDestroyed = true);
    }

    public override void OnDestroyed(GameEntity entity)
    {
        if (entity.isPooled)
            Node.SetParent(null);
        base.OnDestroyed(entity);
    }
}
