using Tormel.Game.Features.Modes.Framework;
using Tormel.Game.Features.Modes.Race;

[Config, Unique]
public sealed class PvpModeGameModeConfigComponent : IComponent
{
    public GameModeConfig Value;
}

/// <summary>The racer that this line of the scoreboard shows.</summary>
[Event(Self)]
public sealed class PvpModeParticipantComponent : IComponent
{
    public PvpParticipant Value;
}

[GameMode, Unique]
public sealed class PvpModePlayerParticipantComponent : IComponent
{
    public PvpPlayerParticipant Value;
}

/// <summary>Everybody in the race.</summary>
[GameMode, Unique]
public sealed class PvpModeScoreboardComponent : IComponent
{
    public List<PvpParticipant> Value;
}

[Event(Any), Cleanup(DestroyEntity, Order = 7)]
public sealed class PvpModeScoreboardUpdatedComponent : IComponent;

[Cleanup(DestroyEntity, Order = 4)]
public sealed class PvpParticipantScoreUpdatedComponent : IComponent;

/// <summary>Who cleared the block.</summary>
[Event(Self)]
public sealed class PvpBlockMovedByParticipantComponent : IComponent
{
    public PvpParticipant Value;
}

public sealed class PvpModeMatchMakingViewComponent : IComponent;

public sealed class PvpModeScoreViewComponent : IComponent;

[GameMode, Unique]
public sealed class PvpModeTimerActiveComponent : IComponent;

[GameMode, Unique]
public sealed class PvpLevelCompleteComponent : IComponent;

[GameMode, Unique]
public sealed class PvpLevelTimeOutComponent : IComponent;
