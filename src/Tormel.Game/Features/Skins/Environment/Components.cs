/// <summary>Surroundings that take the place of the skin's.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class SkinEnvironmentOverrideComponent : IComponent
{
    public Node Value;
}
