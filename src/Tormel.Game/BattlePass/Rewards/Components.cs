using Tormel.Game.BattlePass.Rewards;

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

/// <summary>The first reward, which the tutorial points at.</summary>
[BattlePass, Event(Self), Event(Self, Removed), Event(Any), Event(Any, Removed)]
public sealed class BattlePassTutorialTargetComponent : IComponent;
