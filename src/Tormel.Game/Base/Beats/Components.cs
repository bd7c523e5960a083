using Tormel.Game.Base.Beats;

[Audio]
public sealed class BeatCounterComponent : IComponent
{
    public BeatCounter value;
}

[Audio]
public sealed class PatternCounterComponent : IComponent
{
    public PatternCounter value;
}

[Audio, Unique, Event(Any), Cleanup(DestroyEntity, Order = 1)]
public sealed class OnBeatComponent : IComponent;

[Audio, Unique, Event(Any), Cleanup(DestroyEntity, Order = 6)]
public sealed class OffBeatComponent : IComponent;

[Audio, Unique, Event(Any), Cleanup(DestroyEntity, Order = 5)]
public sealed class UpBeatComponent : IComponent;

[Audio, Unique, Event(Any), Cleanup(DestroyEntity, Order = 4)]
public sealed class DownBeatComponent : IComponent;

[Audio, Unique, Event(Any), Cleanup(DestroyEntity, Order = 3)]
public sealed class BeatPatternComponent : IComponent;
