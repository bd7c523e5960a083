using Tormel.Game.Features.Modes.Endless;
using Tormel.Game.Features.Modes.Framework;

[Config, Unique]
public sealed class EndlessModeGameModeConfigComponent : IComponent
{
    public GameModeConfig Value;
}

/// <summary>The run as it was last saved.</summary>
[Unique]
public sealed class EndlessUserDataComponent : IComponent
{
    public EndlessUserData Value;
}

[Unique, Cleanup(DestroyEntity, Order = 9)]
public sealed class EndlessLayerCreatedComponent : IComponent;

[Unique, Event(Any)]
public sealed class EndlessClearedBlocksComponent : IComponent
{
    public int Value;
}

/// <summary>The player's rank in the endless mode, counted from 0.</summary>
[Unique, Event(Any)]
public sealed class EndlessLevelComponent : IComponent
{
    public int Value;
}

/// <summary>The way to the next rank, from 0 to 1.</summary>
[Unique, Event(Any)]
public sealed class EndlessLevelProgressComponent : IComponent
{
    public float Value;
}

/// <summary>Rank and progress in one number.</summary>
[Unique, Event(Any)]
public sealed class EndlessLevelWithProgressComponent : IComponent
{
    public float Value;
}

[Unique]
public sealed class EndlessLastLevelProgressGainComponent : IComponent
{
    public DateTime Value;
}

/// <summary>How far the layer clear is charged, from 0 to 1.</summary>
[Unique, Event(Any), Event(Any, Removed)]
public sealed class EndlessLayerClearProgressComponent : IComponent
{
    public float Value;
}

[Unique]
public sealed class EndlessLayerClearRequestedComponent : IComponent;

/// <summary>Blocks cleared when a milestone was last shown.</summary>
[Unique, Saved("Tormel.Endless.Milestone.Progress", 0)]
public sealed class EndlessMilestoneProgressComponent : IComponent
{
    public int Value;
}

/// <summary>What happened since the player entered.</summary>
[Unique]
public sealed class EndlessLevelExitTrackingDataComponent : IComponent
{
    public EndlessLevelExitTrackingData Value;
}

[Unique]
public sealed class EndlessViewComponent : IComponent;

/// <summary>When the layer clear can be used again.</summary>
[Unique]
public sealed class PowerUpAvailableTimeComponent : IComponent
{
    public DateTime Value;
}
