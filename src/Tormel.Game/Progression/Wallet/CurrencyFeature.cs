namespace Tormel.Game.Progression.Wallet;

sealed class CurrencyFeature : Feature
{
    public CurrencyFeature(Contexts contexts)
    {
        Add(new CurrencyUserDataMigrationSystem());
        Add(new CollectCurrencySystem(contexts));
    }
}
