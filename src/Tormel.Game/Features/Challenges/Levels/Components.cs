using Tormel.Game.Features.Challenges.Levels;

/// <summary>The number and the category of a challenge.</summary>
public sealed class ChallengeLevelComponent : IComponent
{
    [EntityIndex]
    public int Value;
    public int Category;
}

/// <summary>"Moves", "Time", "MovesAndTime" or "Memory".</summary>
public sealed class ChallengeTypeComponent : IComponent
{
    public string Value;
}

[Unique]
public sealed class ChallengeCountComponent : IComponent
{
    public int Value;
}

[Event(Self), Event(Self, Removed)]
public sealed class ChallengeStateComponent : IComponent
{
    public ChallengeState Value;
}

/// <summary>Coins that it takes to unlock the challenge.</summary>
public sealed class ChallengeCostsComponent : IComponent
{
    public int Value;
}

/// <summary>The player pays for the challenge.</summary>
[Cleanup(RemoveComponent, Order = 5)]
public sealed class ChallengeUnlockComponent : IComponent;

/// <summary>The main-track level that opens the challenge.</summary>
public sealed class ChallengeUnlockLevelComponent : IComponent
{
    public int Value;
}

/// <summary>The best result: moves or seconds left.</summary>
[Event(Self)]
public sealed class ChallengeScoreComponent : IComponent
{
    public int Value;
}

/// <summary>Coins for winning.</summary>
public sealed class ChallengeRewardComponent : IComponent
{
    public int Value;
}

[Event(Self), Event(Self, Removed)]
public sealed class ChallengeRewardClaimed : IComponent;

/// <summary>The result is kept elsewhere.</summary>
public sealed class ChallengeSaveDisabledComponent : IComponent;

/// <summary>The button through which the list was opened.</summary>
[Unique, FlagPrefix("has")]
public sealed class ChallengeGroupUsedButton : IComponent;

[Unique, Event(Any)]
public sealed class HardChallengeAvailableComponent : IComponent;

[Unique]
public sealed class HardChallengeRemindedComponent : IComponent;

[Event(Self)]
public sealed class HardChallengeScoreComponent : IComponent
{
    public int Moves;
    public int Time;
}

public sealed class StartChallengeComponent : IComponent
{
    public int Value;
}

/// <summary>Where in the game the player started the level.</summary>
public sealed class StartLevelLocationComponent : IComponent
{
    public string Value;
}

/// <summary>The list of challenges that is open.</summary>
[Unique, Event(Any)]
public sealed class CurrentChallengeCategoryComponent : IComponent
{
    public int Value;
}

[Unique, Cleanup(DestroyEntity, Order = 22)]
public sealed class EndedChallengeCategoryComponent : IComponent
{
    public int Value;
}
