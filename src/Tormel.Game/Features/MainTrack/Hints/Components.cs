/// <summary>The last level on which a hint was used.</summary>
[Unique, Event(Any), Event(Any, Removed), Saved("Game.Level.Hint", IsOptional = true)]
public sealed class LevelHintComponent : IComponent
{
    public int Value;
}
