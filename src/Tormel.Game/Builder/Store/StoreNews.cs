using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Store;

/// <summary>What the player has enough coins for: an upgrade that can still grow, or a boost for the board.</summary>
public sealed class StoreNews(BrisquellContext builder)
{
    readonly Group<BrisquellEntity> boosts = builder.GetGroup(
        BrisquellMatcher.AllOf(BrisquellMatcher.TemporaryUpgrade, BrisquellMatcher.UpgradeCost)
    );
    readonly Group<BrisquellEntity> upgrades = builder.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.UpgradeType, BrisquellMatcher.UpgradeCost)
            .NoneOf(BrisquellMatcher.UpgradeMaxed)
    );

    public bool IsAny => HasBoost || HasUpgrade;

    public bool HasBoost => CanPay(boosts);

    public bool HasUpgrade => CanPay(upgrades);

    static bool CanPay(Group<BrisquellEntity> offers)
    {
        foreach (var offer in offers)
            if (
                offer is
                {
                    isAffordable: true,
                    isDestroyed: false,
                    upgradeCost.Type: BrisquellCurrencyType.SoftCurrency
                }
            )
                return true;
        return false;
    }
}
