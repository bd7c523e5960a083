namespace Brisquell;

[Brisquell, Event(Self), Event(Any)]
public sealed class CampObjectComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Key;
    public int Level;
}

/// <summary>Coins that the camp makes in an hour.</summary>
[Brisquell]
public sealed class CampIncomeComponent : IComponent
{
    public BigInteger Value;
}

/// <summary>Coins that the camp can hold.</summary>
[Brisquell]
public sealed class CampIncomeCapComponent : IComponent
{
    public BigInteger Value;
}

/// <summary>When the camps were last emptied, in seconds since 1970.</summary>
[Brisquell, Unique, Event(Any)]
public sealed class CampLastCollectedComponent : IComponent
{
    public long Value;
}

[Brisquell, Unique, FlagPrefix("are"), Event(Any), Event(Any, Removed)]
public sealed class CampsFullComponent : IComponent;

[Brisquell, Cleanup(RemoveComponent, Order = 3)]
public sealed class RequestCampCollectionComponent : IComponent
{
    public bool IsDoubled;
    public Vector3 Position;
}

[Brisquell, Cleanup(RemoveComponent, Order = 4)]
public sealed class RequestCampLevelUpgradeComponent : IComponent;

[Brisquell, Cleanup(DestroyEntity, Order = 2)]
public sealed class RequestCampObjectUnlockComponent : IComponent
{
    public string Value;
}
