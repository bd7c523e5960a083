using System.Globalization;

namespace Tormel.Game.Builder.Store;

/// <summary>Coins for cash; both are whole numbers of any length.</summary>
public sealed record ShopSoftCurrencyData(
    string Name,
    string IconPath,
    string SoftCurrencyAmount,
    string HardCurrencyAmount
)
{
    public BigInteger GetSoftCurrencyAmount() => Parse(SoftCurrencyAmount);

    public BigInteger GetHardCurrencyAmount() => Parse(HardCurrencyAmount);

    static BigInteger Parse(string amount) =>
        BigInteger.TryParse(amount, NumberStyles.Integer, CultureInfo.InvariantCulture, out var n)
            ? n
            : BigInteger.Zero;
}
