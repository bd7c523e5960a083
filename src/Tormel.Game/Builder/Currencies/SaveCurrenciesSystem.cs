using System.Globalization;

namespace Tormel.Game.Builder.Currencies;

/// <summary>Not during the first lessons: whoever breaks off begins them anew, and has spent nothing.</summary>
sealed class SaveCurrenciesSystem(Contexts contexts)
    : UnfilteredReactiveSystem<BrisquellEntity>(
        contexts.brisquell,
        BrisquellMatcher.Currency.Added(),
        BrisquellMatcher.SaveSystemEnabled.Added()
    )
{
    protected override void Trigger()
    {
        if (!contexts.brisquell.isSaveSystemEnabled)
            return;
        foreach (var config in Configs.Brisquell.Currencies)
            Host.Current.Store.SetString(
                config.Key,
                contexts.brisquell.GetCurrency(config.Type).ToString(CultureInfo.InvariantCulture)
            );
    }
}
