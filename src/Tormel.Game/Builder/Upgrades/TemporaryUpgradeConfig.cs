using System.Globalization;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>An upgrade that lasts for one board.</summary>
public abstract class TemporaryUpgradeConfig
{
    /// <summary>Names the upgrade everywhere.</summary>
    public required string SaveKey { get; init; }
    public string Description { get; init; } = "";
    public BrisquellCurrencyType Currency { get; init; }

    /// <summary>A whole number of any length.</summary>
    public string Cost { get; init; } = "0";

    public BigInteger GetCost() => BigInteger.Parse(Cost, CultureInfo.InvariantCulture);

    public abstract string GetIconPath(Contexts contexts);

    public virtual void Initialize(Contexts contexts) { }

    /// <summary>The upgrade begins to work.</summary>
    public abstract void AddComponent(Contexts contexts);
    public abstract void ResetComponent(Contexts contexts);

    public virtual bool IsVisible(Contexts contexts) => true;
}
