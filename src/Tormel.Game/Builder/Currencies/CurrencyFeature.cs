/*
 * Sets up the builder's currencies, with the loading system added ahead of stamina and tickets and
 * the saving one placed in the folder of SavingBarrier.
 */
using Tormel.Game.Builder.Saving;
using Tormel.Game.Builder.Stamina;
using Tormel.Game.Builder.Tickets;

namespace Tormel.Game.Builder.Currencies;

/// <summary>Coins, gems, stamina and tickets.</summary>
sealed class CurrencyFeature : Feature
{
    public CurrencyFeature(Contexts contexts)
    {
        Add(new LoadCurrenciesSystem(contexts));
        Insert(new SaveCurrenciesSystem(contexts), folder: typeof(SavingBarrier));
        Add(new StaminaFeature(contexts));
        Add(new TicketFeature(contexts));
    }
}
