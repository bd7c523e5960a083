using Tormel.Game.Builder.Currencies;
using Tormel.Game.Builder.Formats;
using Tormel.Game.Builder.Links;

namespace Tormel.Game.Builder.Store;

/// <summary>Coins for gems. On later boards, where all is dearer, the same gems bring more.</summary>
sealed class ResolveStoreSoftCurrencyPurchaseSystem(Contexts contexts)
    : ReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.RequestStoreSoftCurrencyPurchase.Added()
    )
{
    protected override bool Filter(BrisquellEntity entity) =>
        entity.hasRequestStoreSoftCurrencyPurchase;

    protected override void Execute(List<BrisquellEntity> entities)
    {
        foreach (var request in entities)
            Sell(request.requestStoreSoftCurrencyPurchase.Value);
    }

    void Sell(ShopSoftCurrencyData bundle)
    {
        var builder = contexts.brisquell;
        if (
            builder.SpendCurrency(
                BrisquellCurrencyType.HardCurrency,
                bundle.Name,
                bundle.Name,
                bundle.GetHardCurrencyAmount()
            )
        )
            builder.Hand(
                BrisquellCurrencyType.SoftCurrency,
                $"bql_offers_coins_{bundle.GetSoftCurrencyAmount() / 100}m",
                bundle.Name,
                AmountOf(contexts, bundle)
            );
        else
            builder.Open<NotEnoughCashPopup>();
    }

    /// <summary>The coins that it brings on the loaded board.</summary>
    public static BigInteger AmountOf(Contexts contexts, ShopSoftCurrencyData bundle) =>
        bundle
            .GetSoftCurrencyAmount()
            .Multiply(
                contexts.brisquell.hasLoadedBoard
                    ? contexts.brisquell.loadedBoard.Value.Idle.IdleCostMultiplier
                    : 1
            );
}
