/*
 * Makes a CurrencyCounter chip that is bound to the coin balance.
 */
namespace Tormel.Game.Base.Wallet;

public static class CoinCounter
{
    public static Chip Create(float height = 92) =>
        CurrencyCounter.Create(CurrencyService.GoldCurrencyId, height);
}
