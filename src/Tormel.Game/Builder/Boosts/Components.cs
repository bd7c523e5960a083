using Tormel.Game.Builder.Boosts;

/// <summary>Seconds for which objects come doubled, and left.</summary>
[Brisquell, Unique, Event(Any), Event(Any, Removed)]
public sealed class ActivateDuplicatorBoostComponent : IComponent
{
    public long Total;
    public float Remaining;
}

/// <summary>Objects that came out doubled since the player last looked.</summary>
[Brisquell, Unique]
public sealed class DuplicatorObjectCountComponent : IComponent
{
    public int Value;
}

[Brisquell, Unique]
public sealed class DuplicatorOfferIndexComponent : IComponent
{
    public int Value;
}

/// <summary>Seconds for which objects earn faster, and left.</summary>
[Brisquell, Unique, Event(Any), Event(Any, Removed)]
public sealed class ActivateIdleSpeedBoostComponent : IComponent
{
    public long Total;
    public float Remaining;
}

[Brisquell, Unique]
public sealed class IdleOfferSeenComponent : IComponent;

[Brisquell, Unique]
public sealed class IdleSpeedUpOfferIndexComponent : IComponent
{
    public int Value;
}

namespace Brisquell.GenericBoost
{
    [Brisquell]
    public sealed class ConfigComponent : IComponent
    {
        public IGenericBoostConfig Value;
    }

    [Brisquell, Cleanup(RemoveComponent, Order = 1)]
    public sealed class ActivateComponent : IComponent;

    /// <summary>From when until when the boost runs, in seconds since 1970.</summary>
    [Brisquell, Event(Any), Event(Any, Removed)]
    public sealed class ActiveComponent : IComponent
    {
        public long Start;
        public long End;

        public long TotalDuration => End - Start;
    }

    [Brisquell, Event(Self), Event(Self, Removed)]
    public sealed class VisibleComponent : IComponent;

    [Brisquell, Unique]
    public sealed class VisibilityOrderComponent : IComponent
    {
        public List<BrisquellEntity> Value;
    }

    [Brisquell]
    public sealed class OfferedBoostComponent : IComponent
    {
        public BrisquellEntity Value;
    }

    [Brisquell]
    public sealed class OfferSeenComponent : IComponent;

    /// <summary>Collects what counts towards the next offer.</summary>
    [Brisquell]
    public sealed class OfferTriggerCollectorComponent : IComponent
    {
        public Collector<BrisquellEntity> Value;
    }

    [Brisquell]
    public sealed class OfferTriggerCountComponent : IComponent
    {
        public int Value;
    }
}
