using Tormel.Game.Features.BattlePass.Season;

/// <summary>One entity a season.</summary>
[BattlePass]
public sealed class BattlePassComponent : IComponent;

/// <summary>The season that the entity belongs to.</summary>
[BattlePass]
public sealed class BattlePassIdComponent : IComponent
{
    public string Value;
}

[BattlePass, Event(Any), Cleanup(RemoveComponent, Order = 4)]
public sealed class TryStartBattlePassComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassActiveComponent : IComponent;

[BattlePass, FlagPrefix("was")]
public sealed class BattlePassActiveLastSessionComponent : IComponent;

/// <summary>The season begins for this player in this frame.</summary>
[BattlePass, Cleanup(RemoveComponent, Order = 5)]
public sealed class BattlePassFirstActivationComponent : IComponent;

/// <summary>Seconds until the season ends.</summary>
[BattlePass, Event(Any)]
public sealed class BattlePassCountdownComponent : IComponent
{
    public double Value;
}

/// <summary>When the season began for this player, in seconds since 1970.</summary>
[BattlePass]
public sealed class BattlePassPlayerStartDateComponent : IComponent
{
    public long Value;
}

/// <summary>When the season ends for this player, in seconds since 1970.</summary>
[BattlePass]
public sealed class BattlePassPlayerEndDateComponent : IComponent
{
    public long Value;
}

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassPlayerHasTimeRemainingComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassPlayerRcEnabledComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassMinLevelCompletedComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassTimePeriodAvailableComponent : IComponent;

/// <summary>From when seasons follow each other for all players alike.</summary>
[BattlePass]
public sealed class BattlePassUniversalTimerEpochComponent : IComponent
{
    public DateTime Value;
}

/// <summary>The season is over; rewards can still be collected.</summary>
[BattlePass, Event(Any)]
public sealed class BattlePassLastChanceComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassLastChanceSeenComponent : IComponent;

[BattlePass, Event(Any), Event(Any, Removed)]
public sealed class BattlePassScreenSeenComponent : IComponent;

[BattlePass]
public sealed class BattlePassIntroPopupShowLevelComponent : IComponent
{
    public int Value;
}

/// <summary>The season's button stays away while an entity carries this.</summary>
[BattlePass, Unique, Event(Any)]
public sealed class BattlePassButtonBlockerComponent : IComponent;

/// <summary>From a popup to the season that it is about.</summary>
public sealed class BattlePassBridgeComponent : IComponent
{
    public BattlePassEntity Value;
}

namespace BattlePass
{
    [BattlePass]
    public sealed class ConfigComponent : IComponent
    {
        public IBattlePassConfig Value;
    }

    /// <summary>The entity ends with the frame.</summary>
    [BattlePass, Event(Self, priority: 999), Cleanup(DestroyEntity, Order = 1)]
    public sealed class DestroyedComponent : IComponent;
}
