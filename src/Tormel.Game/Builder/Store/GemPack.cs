using Tormel.Game.App.Time;
using Tormel.Game.Builder.Currencies;

namespace Tormel.Game.Builder.Store;

/// <summary>Gems, once a day.</summary>
public sealed class GemPack(ShopIapData data) : PurchasableStoreItem
{
    public override bool IsOpen => DailyUses.Today(Id) == 0;

    public static GemPack Of(ShopIapData data) => new(data) { Id = data.Id, Price = data.Price };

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
