/// <summary>Seconds until the next point of stamina.</summary>
[Brisquell, Unique]
public sealed class StaminaTimerComponent : IComponent
{
    public float Value;
}
