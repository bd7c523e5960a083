using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Store;

/// <summary>An upgrade that stays: what it does now, how far it goes, and what the next level costs.</summary>
sealed class UpgradeCard : StoreCard
{
    readonly UpgradeConfig config;
    readonly BrisquellEntity upgrade;
    readonly PriceButton button;
    readonly Pips pips;
    int shown = -1;

    public UpgradeCard(UpgradeConfig config, BrisquellEntity upgrade)
        : this(config, upgrade, new(() => upgrade.isRequestUpgrade = true), new(config.MaxLevel))
    { }

    UpgradeCard(UpgradeConfig config, BrisquellEntity upgrade, PriceButton button, Pips pips)
        : base(Tile(config.Icon), config.Name, "", button, pips)
    {
        (this.config, this.upgrade, this.button, this.pips) = (config, upgrade, button, pips);
        button.WhyNot = () =>
            upgrade.isUpgradeMaxed
                ? Localization.KeyBuilderIdleBest
                : Localization.KeyBuilderStoreShort;
        Add(new Refreshing(Refresh));
    }

    void Refresh()
    {
        if (!upgrade.hasUpgradeLevel)
            return;
        button.IsEnabled = upgrade is { isAffordable: true, isUpgradeMaxed: false };
        var level = upgrade.upgradeLevel.Value;
        if (level == shown)
            return;
        if (shown >= 0)
            Timeline.In(Host.Current.Scope).Then(Tweens.PunchScale(this, new(0.04f), 0.5f, 4));
        shown = pips.Lit = level;
        // What the player would buy; at the end, what they have.
        Text = config.GetDescription(Math.Min(level + 1, config.MaxLevel));
        if (upgrade.isUpgradeMaxed)
            button.Show("check", "");
        else
            button.Show(upgrade.upgradeCost.Type, upgrade.upgradeCost.Value);
    }
}
