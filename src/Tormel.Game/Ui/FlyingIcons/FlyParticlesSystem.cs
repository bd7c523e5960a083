namespace Tormel.Game.Ui.FlyingIcons;

/// <summary>Lets icons fly to the counter of their kind that came last. Without one there is nothing to see.</summary>
sealed class FlyParticlesSystem(Contexts contexts)
    : IInitializeSystem,
        ITearDownSystem,
        IAnyStartFlyingParticlesListener
{
    readonly Scope scope = Host.Current.Scope.Child("flying icons");

    public void Initialize() => scope.Listen<IAnyStartFlyingParticlesListener>(this);

    public void TearDown() => scope.End();

    public void OnAnyStartFlyingParticles(
        GameEntity entity,
        FlyingParticleType type,
        Vector2 screenPosition,
        int amount
    )
    {
        var target = contexts
            .game.GetEntitiesWithTargetFlyingParticles(type)
            .LastOrDefault(static target => !target.isDestroyed);
        if (target != null)
            FlyingIcons.Send(
                type.Icon,
                screenPosition,
                target.targetFlyingParticles.ScreenPosition(),
                amount
            );
    }
}
