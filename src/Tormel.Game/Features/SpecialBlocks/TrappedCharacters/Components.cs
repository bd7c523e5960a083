using Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

[BlockRole(IsInvulnerable = true)]
public sealed class TrappedCharacterComponent : IComponent;

public sealed class TrappedCharacterDataComponent : IComponent
{
    public TrappedCharacterData? Value;
}

[Event(Any), Event(Self)]
public sealed class TrappedCharacterFreedComponent : IComponent;

/// <summary>Where a freed character flies, as shares of the screen.</summary>
[Unique]
public sealed class TrappedCharacterViewportTargetComponent : IComponent
{
    public Vector2 Value;
}
