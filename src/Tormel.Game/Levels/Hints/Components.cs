/// <summary>The last level on which a hint was used.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class LevelHintComponent : IComponent
{
    public int Value;
}
