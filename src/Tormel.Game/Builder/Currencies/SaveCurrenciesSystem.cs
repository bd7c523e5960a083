using System.Globalization;

namespace Tormel.Game.Builder.Currencies;

sealed class SaveCurrenciesSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.Currency.Added()
    )
{
    protected override void Trigger()
    {
        foreach (var config in Configs.Brisquell.Currencies)
            Host.Current.Store.SetString(
                config.Key,
                contexts.brisquell.GetCurrency(config.Type).ToString(CultureInfo.InvariantCulture)
            );
    }
}
