public sealed class SlimeBlockComponent : IComponent;

/// <summary>Moves until the slime lets go.</summary>
[Event(Self)]
public sealed class SlimeBlockRemainingMovesComponent : IComponent
{
    public int Value;
}
