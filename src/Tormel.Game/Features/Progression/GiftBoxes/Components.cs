using Tormel.Game.Features.Progression.GiftBoxes;

/// <summary>The gift box that is offered now.</summary>
[Unique, Event(Self)]
public sealed class GiftBoxToCollectComponent : IComponent;

/// <summary>The gift box is collected without a tap.</summary>
[Event(Self)]
public sealed class GiftBoxForceCollectComponent : IComponent;

/// <summary>Every level has a gift box, for trying them out.</summary>
[Unique]
public sealed class GiftBoxForceEnabledComponent : IComponent;

/// <summary>What came out of the gift box.</summary>
[Unique, Event(Any)]
public sealed class GiftBoxResultComponent : IComponent
{
    public string SkinId;
    public bool Collected;
    public GiftBoxRewardType RewardType;
    public int RewardAmount;
}

/// <summary>A tap on the box collects it.</summary>
public sealed class TapToCollectComponent : IComponent;

public sealed class OpenableComponent : IComponent;

[Event(Self)]
public sealed class OpenedComponent : IComponent;

[Event(Self)]
public sealed class BoxBounceComponent : IComponent;

/// <summary>The player let the gift go.</summary>
[Event(Self)]
public sealed class LostComponent : IComponent;

/// <summary>The layer of the endless pile with the last gift box.</summary>
[Unique]
public sealed class LastGiftBoxEndlessLayerComponent : IComponent
{
    public int Value;
}

/// <summary>Gifts of the bar that were opened so far.</summary>
[Unique, Saved("GiftBox.Index")]
public sealed class GiftIndexComponent : IComponent
{
    public int Value;
}

/// <summary>Percent of the bar that the next gift needs.</summary>
[Unique, Event(Any), Saved("GiftBox.Progress")]
public sealed class GiftProgressComponent : IComponent
{
    public int Value;
}
