namespace Tormel.Game.Base.Wallet;

/// <summary>
/// Prizes that were won and are handed over a little later. They are saved meanwhile: who closes the game in between gets
/// them at the next start.
/// <code>
/// Grants.Owe(new(Place, LevelUpRewardType.Coin, 50));   // won
/// Grants.Pay(Place, from: chest.Middle);                // shown
/// </code>
/// </summary>
public static class Grants
{
    static readonly Saved<List<Prize>> pending = new("Tormel.PendingPrizes", []);

    public static void Owe(Prize prize) => pending.Value = [.. pending.Value, prize];

    /// <summary>The coins that a place owes, to be shown before they are paid.</summary>
    public static int Owed(string place) =>
        pending.Value.Where(prize => prize.Place == place).Sum(static prize => prize.Coins);

    /// <summary>Pays the coins that a place owes; they fly from a point of the screen.</summary>
    /// <param name="details">For the event log.</param>
    /// <param name="times">What the player has made of them.</param>
    public static void Pay(
        string place,
        Vector2 from,
        string details = "",
        int number = 0,
        int times = 1
    )
    {
        foreach (var prize in Take(place, number))
            CurrencyService.Pay(prize.Coins * times, place, from, details);
    }

    /// <summary>Takes what was won at a place, to hand it over in the same step.</summary>
    public static List<Prize> Take(string place, int number = 0)
    {
        var taken = pending.Value.FindAll(IsWanted);
        if (taken.Count > 0)
            pending.Value = pending.Value.FindAll(prize => !IsWanted(prize));
        return taken;

        bool IsWanted(Prize prize) => prize.Place == place && prize.Number == number;
    }

    /// <summary>Takes everything that the last run of the game still owes.</summary>
    public static List<Prize> TakeAll()
    {
        var taken = pending.Value;
        if (taken.Count > 0)
            pending.Delete();
        return taken;
    }
}
