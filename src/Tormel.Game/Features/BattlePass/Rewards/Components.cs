using Tormel.Game.Features.BattlePass.Rewards;

[BattlePass]
public sealed class BattlePassRewardDataComponent : IComponent
{
    public IBattlePassRewardConfiguration Value;
}

/// <summary>The pass level that brings the reward, counted from 0.</summary>
[BattlePass]
public sealed class BattlePassRewardLevelComponent : IComponent
{
    public int Value;
}

/// <summary>The free or the premium track.</summary>
[BattlePass]
public sealed class BattlePassTypeComponent : IComponent
{
    public BattlePassTrackType Value;
}

[BattlePass, Event(Self), Event(Self, Removed)]
public sealed class BattlePassRewardStateComponent : IComponent
{
    public RewardState Value;
}

[BattlePass, Event(Self), Event(Self, Removed), Event(Any), Event(Any, Removed)]
public sealed class BattlePassRewardAvailableComponent : IComponent;

[BattlePass, FlagPrefix("are"), Event(Any)]
public sealed class BattlePassAllRewardsClaimedComponent : IComponent;

[BattlePass]
public sealed class BattlePassCustomRewardViewsComponent : IComponent
{
    public Dictionary<BattlePassEntity, BattlePassRewardContentView> Value;
}

/// <summary>The first reward, which the tutorial points at.</summary>
[BattlePass, Event(Self), Event(Self, Removed), Event(Any), Event(Any, Removed)]
public sealed class BattlePassTutorialTargetComponent : IComponent;

/// <summary>Seconds before the tutorial points at the reward.</summary>
[BattlePass]
public sealed class BattlePassTutorialTargetDelayComponent : IComponent
{
    public float Value;
}
