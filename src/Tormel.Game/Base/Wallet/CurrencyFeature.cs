using Tormel.Game.Base.Ui.FlyingIcons;

namespace Tormel.Game.Base.Wallet;

/// <summary>Coins: kept in the wallet, flying to their counter.</summary>
sealed class CurrencyFeature : Feature
{
    /// <param name="handOver">Gives the player what was won and not yet paid.</param>
    public CurrencyFeature(Contexts contexts, Action<Prize> handOver)
    {
        Add(new CurrencyUserDataMigrationSystem());
        Add(new PayOwedPrizesSystem(handOver));
        Add(new FlyParticlesSystem(contexts));
        Add(new CollectCurrencySystem(contexts));
    }
}
