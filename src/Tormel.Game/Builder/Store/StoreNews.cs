using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Upgrades;

namespace Tormel.Game.Builder.Store;

/// <summary>What the player has enough coins for: an upgrade that can still grow, or a boost for the board.</summary>
public sealed class StoreNews(Contexts contexts)
{
    readonly Group<BrisquellEntity> upgrades = contexts.brisquell.GetGroup(
        BrisquellMatcher
            .AllOf(BrisquellMatcher.UpgradeType, BrisquellMatcher.UpgradeCost)
            .NoneOf(BrisquellMatcher.UpgradeMaxed)
    );

    public bool IsAny => HasBoost || HasUpgrade;

    public bool HasBoost =>
        TemporaryUpgradesService.ForSale(contexts).Any(static offer => CanPay(offer.Boost));

    public bool HasUpgrade => upgrades.Any(CanPay);

    static bool CanPay(BrisquellEntity offer) =>
        offer is { isAffordable: true, upgradeCost.Type: BrisquellCurrencyType.SoftCurrency };
}
