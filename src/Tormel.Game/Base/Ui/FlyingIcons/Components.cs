using Tormel.Game.Base.Ui.FlyingIcons;

/// <summary>Icons leave from this screen point.</summary>
[Unique, Event(Any), Cleanup(DestroyEntity, Order = 16)]
public sealed class StartFlyingParticlesComponent : IComponent
{
    public FlyingParticleType Type;
    public Vector2 ScreenPosition;
    public int Amount;
}

/// <summary>Icons of this kind fly here.</summary>
[Event(Any)]
public sealed class TargetFlyingParticlesComponent : IComponent
{
    [EntityIndex]
    public FlyingParticleType Type;
    public Func<Vector2> ScreenPosition;
}
