using Tormel.Game.Builder.Formats;

namespace Tormel.Game.Builder.Away;

/// <summary>What houses have earned without the player. It waits until they take it, through restarts too.</summary>
/// <param name="Coins">A whole number of any length.</param>
/// <param name="Minutes">How long they worked for it.</param>
public sealed record AwayPay(string Coins, int Minutes)
{
    public static readonly Saved<AwayPay> Owed = new("Brisquell.AwayPay", new("0", 0));

    public BigInteger Amount => Coins.AsBigInt();

    public static AwayPay operator +(AwayPay one, AwayPay other) =>
        new($"{one.Amount + other.Amount}", one.Minutes + other.Minutes);
}
