using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Upgrades;

[Brisquell]
public sealed class UpgradeTypeComponent : IComponent
{
    [PrimaryEntityIndex]
    public UpgradeType Value;
}

[Brisquell, Event(Self)]
public sealed class UpgradeLevelComponent : IComponent
{
    public int Value;
}

[Brisquell, Event(Self)]
public sealed class UpgradeCostComponent : IComponent
{
    public BrisquellCurrencyType Type;
    public BigInteger Value;
}

[Brisquell]
public sealed class UpgradeMaxedComponent : IComponent;

[Brisquell, Event(Self), Event(Self, Removed), Event(Any), Event(Any, Removed)]
public sealed class AffordableComponent : IComponent;

[Brisquell, Cleanup(RemoveComponent, Order = 28)]
public sealed class RequestUpgradeComponent : IComponent;

[Brisquell, Unique]
public sealed class BoostDurationMultiplierComponent : IComponent
{
    public float Value;
}

[Brisquell, Unique]
public sealed class TapFrequencyDividerComponent : IComponent
{
    public float Value;
}

[Brisquell]
public sealed class TemporaryUpgradeComponent : IComponent
{
    [PrimaryEntityIndex]
    public string Value;
    public string ObjectId;
    public string Description;
    public string Chance;
}

[Brisquell, Unique]
public sealed class TemporaryUpgradeConfigMapComponent : IComponent
{
    public Dictionary<string, TemporaryUpgradeConfig> Value;
}

/// <summary>The upgrade works now.</summary>
[Brisquell, Event(Self)]
public sealed class ActiveComponent : IComponent;

[Brisquell, Cleanup(RemoveComponent, Order = 9)]
public sealed class RequestStoreBoostPurchaseComponent : IComponent;
