using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.SpecialBlocks.PowerUps;

/// <summary>How many the player has of one kind.</summary>
[Event(Any)]
public sealed class PowerupAmountComponent : IComponent
{
    [PrimaryEntityIndex]
    public PowerupType Type;
    public int Value;
}

[Unique, Event(Any), Event(Any, Removed)]
public sealed class PowerUpsAvailableComponent : IComponent;

[Unique, Saved("Game.Powerup.LastUsed", IsOptional = true)]
public sealed class LastPowerupTimeComponent : IComponent
{
    public DateTime Value;
}

/// <summary>A power-up goes where a block was tapped.</summary>
[Unique]
public sealed class PlacePowerUpComponent : IComponent
{
    public PowerupType PowerUpType;
    public Vector3 HitNormal;
    public GameEntity BlockToReplace;
}

public sealed class PowerUpBlockToReplaceComponent : IComponent
{
    public GameEntity Value;
}

public sealed class PowerUpAnimationActiveComponent : IComponent;

/// <summary>The text that tells where to put the power-up.</summary>
public sealed class PowerUpHintComponent : IComponent
{
    public string Value;
}

[Cleanup(DestroyEntity, Order = 21)]
public sealed class PowerUpHintRequestComponent : IComponent
{
    public string Value;
}

[Unique, Saved("Game.BombV2.LastUsed", IsOptional = true)]
public sealed class LastTimeBombV2WasUsedComponent : IComponent
{
    public DateTime Value;
}

[Unique, Saved("Game.DrillV2.LastUsed", IsOptional = true)]
public sealed class LastTimeDrillV2WasUsedComponent : IComponent
{
    public DateTime Value;
}

[Unique, Saved("Game.Missile.LastUsed", IsOptional = true)]
public sealed class LastTimeMissileWasUsedComponent : IComponent
{
    public DateTime Value;
}

[Unique, Saved("Game.Highlight.LastUsed", IsOptional = true)]
public sealed class LastTimeHighlightWasUsedComponent : IComponent
{
    public DateTime Value;
}

/// <summary>Each missile's target and path.</summary>
[Unique]
public sealed class MissileDataComponent : IComponent
{
    public MissileTargetData[] Value;
}

[Unique, Event(Any, Removed)]
public sealed class UseHighlightComponent : IComponent;

/// <summary>Markers that are used again.</summary>
[Unique]
public sealed class HighlightBlockPoolComponent : IComponent
{
    public List<GameEntity> Value;
}

/// <summary>The block that a marker shows.</summary>
[Event(Self)]
public sealed class HighlightedBlockComponent : IComponent
{
    public GameEntity Value;
}
