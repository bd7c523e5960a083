using Tormel.Game.Modes.Framework;
using Tormel.Game.Modes.Race;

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

/// <summary>Who cleared the block.</summary>
[Event(Self)]
public sealed class PvpBlockMovedByParticipantComponent : IComponent
{
    public PvpParticipant Value;
}

[Unique, Event(Any)]
public sealed class PvpModeStartCountDownActiveComponent : IComponent;

[GameMode, Unique]
public sealed class PvpModeTimerActiveComponent : IComponent;

[GameMode, Unique]
public sealed class PvpLevelTimeOutComponent : IComponent;
