using Tormel.Game.Features.Modes.Framework;

public sealed class GameModeOfferPopupComponent : IComponent
{
    public GameModeConfig GameModeConfig;
    public bool RequireRvToPlay;
}

[Cleanup(DestroyEntity, Order = 31)]
public sealed class ShowGameModeOfferPopupComponent : IComponent
{
    public GameModeConfig GameModeConfig;
    public bool RequireRvToPlay;
}

/// <summary>A block that invites to a mode.</summary>
[BlockRole(IsInvulnerable = true)]
public sealed class GameModeBlockComponent : IComponent;

[Event(Self)]
public sealed class GameModeBlockDestroyedComponent : IComponent;

[Unique]
public sealed class GameModeBlockLastOfferedModeIndexComponent : IComponent
{
    public int Value;
}

/// <summary>The block that the invitation sits on.</summary>
public sealed class GameModeBlockLinkedBlockComponent : IComponent
{
    public GameEntity Value;
}

/// <summary>Blocks cleared towards the next invitation.</summary>
[Unique]
public sealed class GameModeBlocksMovedOutBlocksCountComponent : IComponent
{
    public int Value;
}

/// <summary>How long the invitation stays.</summary>
[Event(Self)]
public sealed class GameModeBlockTimerComponent : IComponent
{
    public CountdownTimer Value;
}
