using Tormel.Game.Ui.FlyingIcons;

namespace Tormel.Game.Progression.Wallet;

/// <summary>Coins: kept in the wallet, flying to their counter.</summary>
sealed class CurrencyFeature : Feature
{
    public CurrencyFeature(Contexts contexts)
    {
        Add(new CurrencyUserDataMigrationSystem());
        Add(new PayOwedPrizesSystem());
        Add(new FlyParticlesSystem(contexts));
        Add(new CollectCurrencySystem(contexts));
    }
}
