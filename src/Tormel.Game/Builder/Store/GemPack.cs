using Tormel.Game.Base.Time;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Store;

/// <summary>Gems, once a day.</summary>
public sealed class GemPack(ShopIapData data) : PurchasableStoreItem(new(data.Id, data.Price))
{
    public override bool IsOpen => DailyUses.Today(Id) == 0;

    public override string WhyClosed => Localization.KeyBuilderStoreTomorrow;

    public override void Grant(Contexts contexts)
    {
        DailyUses.Add(Id);
        contexts.brisquell.Hand(
            BrisquellCurrencyType.HardCurrency,
            "purchase",
            Id,
            data.HardCurrencyAmount
        );
    }
}
