using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Store;

/// <summary>Coins for cash; both are whole numbers of any length.</summary>
public sealed record ShopSoftCurrencyData(
    string Name,
    string IconPath,
    string SoftCurrencyAmount,
    string HardCurrencyAmount
)
{
    public BigInteger GetSoftCurrencyAmount() => SoftCurrencyAmount.AsBigInt();

    public BigInteger GetHardCurrencyAmount() => HardCurrencyAmount.AsBigInt();
}
