using System.Globalization;

namespace Tormel.Game.Builder.Currencies;

/// <summary>An amount of a currency as designers write it.</summary>
public sealed record Price(BrisquellCurrencyType Type, string Amount)
{
    public BigInteger Value => BigInteger.Parse(Amount, CultureInfo.InvariantCulture);
}
