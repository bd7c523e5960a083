/// <summary>Seconds since 1970, as the builder counts them.</summary>
[App, Unique]
public sealed class CurrentTimeComponent : IComponent
{
    public long Value;
}
