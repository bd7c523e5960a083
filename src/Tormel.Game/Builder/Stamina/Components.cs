/// <summary>Seconds until the next point of stamina.</summary>
[Brisquell, Unique]
public sealed class StaminaTimerComponent : IComponent
{
    public float Value;
}

[Brisquell, Cleanup(DestroyEntity, Order = 7)]
public sealed class RequestStaminaRefillComponent : IComponent
{
    public bool UseAd;
}
