namespace Tormel.Game.Base.Ui.FlyingIcons;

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
        if (Latest(type) is not { } target)
            return;
        var place = target.targetFlyingParticles.ScreenPosition();
        var landed = 0;
        FlyingIcons.Send(type.Icon, screenPosition, FindCounter, amount, landed: () =>
            Sounds.PlayInShower(type.Landing, landed++, amount)
        );

        // A popup may close with its counter: the next one takes what is still in the air.
        Vector2 FindCounter()
        {
            if (target is { isEnabled: true, isDestroyed: false } || Latest(type) is not { } next)
                return place;
            target = next;
            return place = next.targetFlyingParticles.ScreenPosition();
        }
    }

    GameEntity? Latest(FlyingParticleType type) =>
        contexts
            .game.GetEntitiesWithTargetFlyingParticles(type)
            .LastOrDefault(static target => !target.isDestroyed);
}
