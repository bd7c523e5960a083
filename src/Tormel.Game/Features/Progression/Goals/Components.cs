using Tormel.Game.Features.Progression.Goals;

/// <summary>The place of a goal on the player's list.</summary>
public sealed class GoalIndexComponent : IComponent
{
    [PrimaryEntityIndex]
    public int Value;
}

/// <summary>What the goal asks for.</summary>
[Event(Self)]
public sealed class GoalTypeComponent : IComponent
{
    public GoalType Value;
}

/// <summary>Where the goal began and where it ends.</summary>
public sealed class CurrentGoalComponent : IComponent
{
    public IGoalState Start;
    public IGoalState End;
}

/// <summary>How far the player has come.</summary>
public sealed class CurrentGoalStateComponent : IComponent
{
    public IGoalState Value;
}

[Cleanup(RemoveComponent, Order = 35)]
public sealed class GoalInitializeComponent : IComponent;

/// <summary>Choose the next goal for this place.</summary>
public sealed class GoalStartComponent : IComponent;

[Cleanup(RemoveComponent, Order = 28)]
public sealed class GoalApplyProgressComponent : IComponent;

/// <summary>The share of the goal that is shown as done.</summary>
[Event(Self)]
public sealed class GoalProgressComponent : IComponent
{
    public float Value;
}

[Event(Self)]
public sealed class GoalCompleteComponent : IComponent;

/// <summary>Coins that the goal pays.</summary>
public sealed class GoalCurrencyRewardComponent : IComponent
{
    public int Value;
}

/// <summary>Number of goals met, one entity a kind.</summary>
public sealed class GoalsCompletedComponent : IComponent
{
    [PrimaryEntityIndex]
    public GoalType Type;
    public int Value;
}

[Unique, Event(Any), Event(Any, Removed), Saved("Game.Goals.Unlocked")]
public sealed class GoalsUnlockedComponent : IComponent;

/// <summary>This session counts for today's goal already.</summary>
[Unique]
public sealed class SessionsInDayCountedComponent : IComponent;
