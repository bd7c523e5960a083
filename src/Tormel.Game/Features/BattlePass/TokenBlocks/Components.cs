[Cleanup(RemoveComponent, Order = 6)]
public sealed class TokenBlockCollectedComponent : IComponent;

/// <summary>Tokens in the block.</summary>
[Unique]
public sealed class TokensForSpecialBlockComponent : IComponent
{
    public int Value;
}

/// <summary>Moves until the next token block.</summary>
[BattlePass]
public sealed class SpecialBlockRemainingMovesComponent : IComponent
{
    public int Value;
}
