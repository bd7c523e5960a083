using System.Globalization;
using Tormel.Game.Builder.Analytics;

namespace Tormel.Game.Builder.Currencies;

/// <summary>Brings back what the player owned last time. Who is new gets a little of each to begin with.</summary>
sealed class LoadCurrenciesSystem(Contexts contexts) : IInitializeSystem
{
    public void Initialize()
    {
        foreach (var config in Configs.Brisquell.Currencies)
            contexts.brisquell.CreateEntity().AddBrisquellCurrencyConfig(config.Type, config);
        foreach (var type in Enum.GetValues<BrisquellCurrencyType>())
            contexts.brisquell.SetCurrency(type, Load(contexts.brisquell.GetCurrencyConfig(type)));
    }

    static BigInteger Load(CurrencyConfig config)
    {
        var store = Host.Current.Store;
        if (!store.Has(config.Key))
            Tracking.Instance.TrackCurrencyReceived(
                config.Type,
                "seeding",
                "",
                config.StartingAmount,
                config.StartingAmount
            );
        // A damaged number is worth as much as a new game.
        return BigInteger.TryParse(
            store.GetString(config.Key),
            NumberStyles.Integer,
            CultureInfo.InvariantCulture,
            out var saved
        )
            ? saved
            : config.StartingAmount;
    }
}
