/*
 * Debug options that change the coin balance through CurrencyService, so counters hear of it as of
 * any other change.
 */
using Tormel.Game.Base.Developer;

namespace Tormel.Game.Base.Wallet;

public sealed class CurrencyCheats : ICorvaneDebugOption
{
    public int Currency => CurrencyService.GetGoldCurrencyBalance();

    public int CurrencyTarget { get; set; }

    public void AdjustCurrencyToTarget()
    {
        // With a target of 300 and a balance of 500 this is -200, so 200 are taken.
        var missing = CurrencyTarget - Currency;
        if (missing < 0)
            CurrencyService.TryTakeGoldCurrency(-missing);
        else if (missing > 0)
            CurrencyService.AddGoldCurrency(missing);
    }

    public void Add100Currency() => CurrencyService.AddGoldCurrency(100);

    public void Add1000Currency() => CurrencyService.AddGoldCurrency(1000);
}
