/// <summary>A copy that can be bought until it is gone.</summary>
[Brisquell, Event(Self, Removed)]
public sealed class DupeComponent : IComponent
{
    public long ExpirationTime;
    public int Cost;
}
