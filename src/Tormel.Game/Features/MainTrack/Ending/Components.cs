using Tormel.Game.Features.MainTrack.Ending;

/// <summary>Seconds between the win and its popup.</summary>
[Unique]
public sealed class LevelCompletePopupDelayComponent : IComponent
{
    public float Value;
}

[Unique]
public sealed class LevelCompleteAnimationSpeedMultiplierComponent : IComponent
{
    public float Value;
}

/// <summary>Coins won with the level.</summary>
[Unique]
public sealed class LevelEndCurrencyComponent : IComponent
{
    public int Value;
}

/// <summary>The label with the level's number.</summary>
[Unique]
public sealed class CurrentLevelUiViewComponent : IComponent
{
    public CustomCurrentLevelView Value;
}
