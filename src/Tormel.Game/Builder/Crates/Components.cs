/*
 * State for special crates: which ones come next, how long until they come, and when those on the
 * board run out. Expiration times are in the seconds of TotalSeconds.
 */
using Tormel.Game.Builder.Crates;

[Brisquell]
public sealed class SpawnButtonComponent : IComponent;

[Brisquell, Unique]
public sealed class CurrentSpawnChestOptionsComponent : IComponent
{
    public SpawnChestOption Standard;
    /// <summary>
    /// Rv and Iap are object ids; CanSpawn refuses while Iap has no length.
    /// </summary>
    public string Rv;
    public string Iap;
}

[Brisquell, Unique]
public sealed class CratesOpenedComponent : IComponent
{
    public int Value;
}

/// <summary>A crate with cash that goes unless somebody opens it.</summary>
[Brisquell, Event(Self, Removed)]
public sealed class IapCrateComponent : IComponent
{
    public long ExpirationTime;
}

[Brisquell, Unique]
public sealed class SpawnsUntilIapCrateComponent : IComponent
{
    /// <summary>
    /// At 0 or below, the next fitting crate may bring one.
    /// </summary>
    public int Value;
}

/// <summary>A better crate that goes unless somebody opens it.</summary>
[Brisquell, Event(Self, Removed)]
public sealed class PremiumCrateComponent : IComponent
{
    public long ExpirationTime;
}

[Brisquell, Unique]
public sealed class PremiumCrateCounterComponent : IComponent
{
    public int Value;
}

/// <summary>
/// Keeps its entity out of ExpireSystem's group.
/// </summary>
[Brisquell, FlagPrefix("")]
public sealed class CannotExpireComponent : IComponent;
