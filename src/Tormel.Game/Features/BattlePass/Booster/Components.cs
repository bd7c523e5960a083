/// <summary>The factor on tokens while the booster runs.</summary>
[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassTokensBoosterComponent : IComponent
{
    public int Value;
}

/// <summary>Seconds until the booster ends.</summary>
[BattlePass, Event(Any)]
public sealed class BattlePassTokensBoosterCountdownComponent : IComponent
{
    public double Value;
}

[BattlePass, Event(Any)]
public sealed class BattlePassTokensBoosterPurchaseDateComponent : IComponent
{
    public DateTime Value;
}
