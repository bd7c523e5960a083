using Tormel.Game.Base.Ui.FlyingIcons;
using Tormel.Game.Features.BattlePass.Tokens;

[BattlePass, Event(Any)]
public sealed class BattlePassLevelComponent : IComponent
{
    public int Value;
}

/// <summary>Tokens on the present level of the pass.</summary>
[BattlePass, Event(Any)]
public sealed class BattlePassTokenAmountComponent : IComponent
{
    public int Value;
}

[BattlePass, Event(Any)]
public sealed class BattlePassPreviousTokenAmountComponent : IComponent
{
    public int Value;
}

/// <summary>Tokens were won.</summary>
[BattlePass, Event(Any)]
public sealed class TokensReceivedComponent : IComponent
{
    public int ReceivedTokens;
    public string Source;
    public int Multiplier;
}

/// <summary>Tokens go into the pass, multiplied already.</summary>
[BattlePass, Event(Any), Cleanup(DestroyEntity, Order = 2)]
public sealed class BattlePassGrantTokensComponent : IComponent
{
    public int Value;
}

/// <summary>How the bar fills, level by level.</summary>
[BattlePass, Event(Any), Cleanup(DestroyEntity, Order = 3)]
public sealed class BattlePassTokensAwardedComponent : IComponent
{
    public List<BattlePassTokenAwardLevelStep> AwardLevelSteps;
    public int TotalTokenCount;
}

/// <summary>The icon of flying tokens.</summary>
[BattlePass]
public sealed class BattlePassFlyingParticleTypeComponent : IComponent
{
    public FlyingParticleType Value;
}

[BattlePass, Unique, Saved("BattlePassLastRankMultiplierWasShown")]
public sealed class LastRankWhereTokenMultiplierWasShownComponent : IComponent
{
    public int Value;
}
