/// <summary>Where the player tapped, for the effect of the tap skin.</summary>
[Unique, Event(Any), Cleanup(DestroyEntity, Order = 1)]
public sealed class TapScreenPositionComponent : IComponent
{
    public Vector2 Value;
}
