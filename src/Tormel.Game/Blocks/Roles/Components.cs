/// <summary>Collected; it goes once its popup has closed.</summary>
[Event(Self, Removed)]
public sealed class GoldenBlockToDestroyComponent : IComponent;

[BlockRole(IsInvulnerable = true)]
public sealed class LockedBlockComponent : IComponent;

[BlockRole(IsInvulnerable = true, AnswersClick = true)]
public sealed class TokenBlockComponent : IComponent;

[BlockRole]
public sealed class ColorReactionBlockComponent : IComponent;

[Event(Self), Event(Self, Removed)]
[BlockRole(IsInvulnerable = true, AnswersClick = true)]
public sealed class GoldenBlockComponent : IComponent;

public sealed class GiftBoxComponent : IComponent;
