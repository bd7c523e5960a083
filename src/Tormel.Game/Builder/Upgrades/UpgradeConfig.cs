using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Upgrades;

/// <summary>The levels of an upgrade. The first one is what everybody has; its price leads to the second.</summary>
/// <param name="Name">A key of the text table.</param>
/// <param name="Icon">Its sign in the store.</param>
[Kinds(
    typeof(AutomationUpgradeConfig),
    typeof(BankUpgradeConfig),
    typeof(CityHallUpgradeConfig),
    typeof(MarketingUpgradeConfig),
    typeof(WarehouseUpgradeConfig)
)]
public abstract record UpgradeConfig(string Name, string Icon)
{
    public abstract int MaxLevel { get; }

    /// <summary>What a player at this level pays for one more.</summary>
    public abstract Price GetUpgradeCost(int level);

    /// <summary>Lets the builder work as this level says.</summary>
    public abstract void ReplaceComponent(Contexts contexts, int level);

    /// <summary>What a level does, in the player's language.</summary>
    public abstract string GetDescription(int level);
}

public abstract record UpgradeLevel(Price Cost);

public abstract record UpgradeConfig<T>(string Name, string Icon, IReadOnlyList<T> Levels)
    : UpgradeConfig(Name, Icon)
    where T : UpgradeLevel
{
    public sealed override int MaxLevel => Levels.Count - 1;

    public sealed override Price GetUpgradeCost(int level) => LevelAt(level).Cost;

    public sealed override void ReplaceComponent(Contexts contexts, int level) =>
        Apply(contexts.brisquell, LevelAt(level));

    public sealed override string GetDescription(int level) => Describe(LevelAt(level));

    protected abstract void Apply(BrisquellContext builder, T level);

    protected abstract string Describe(T level);

    /// <summary>Players may have come further than a shorter table goes.</summary>
    T LevelAt(int level) => Levels[Math.Clamp(level, 0, MaxLevel)];
}
