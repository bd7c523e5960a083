using Tormel.Game.Features.Progression.Rank;

/// <summary>The player's rank, counted from 0.</summary>
[Unique, Event(Any), Saved("Game.LevelUpBar.Level", 0)]
public sealed class UserLevelBarComponent : IComponent
{
    public int Value;
}

/// <summary>How full the rank bar is, from 0 to 1.</summary>
[Unique, Event(Any), Saved("Game.LevelUpBar.CurrentProgress", 0)]
public sealed class CurrentUserLevelBarProgressComponent : IComponent
{
    public float Value;
}

/// <summary>What each rank brings.</summary>
[Unique]
public sealed class UserLevelRewardsComponent : IComponent
{
    public LevelUpReward[] Value;
}

/// <summary>Moves left when the present rank began.</summary>
[Unique, Saved("AMOUNT_OF_MOVES_ON_NORMAL_RANK_START", -1)]
public sealed class AmountOfMovesOnStartRankComponent : IComponent
{
    public int Value;
}

[Unique]
public sealed class NormalLevelNumberOfBlocksNeededToLevelUpComponent : IComponent
{
    public int Value;
}

public sealed class NormalLevelUpPopupComponent : IComponent;

[Cleanup(DestroyEntity, Order = 32)]
public sealed class NormalLevelUpPopupClosedComponent : IComponent;

/// <summary>Blocks cleared in a mode fill the rank bar too.</summary>
[Unique]
public sealed class RankUpAllowedInOtherModesComponent : IComponent;
