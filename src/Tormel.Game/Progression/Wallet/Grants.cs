namespace Tormel.Game.Progression.Wallet;

/// <summary>
/// Prizes that were won and are handed over a little later. They are saved meanwhile: who closes the game in between gets
/// them at the next start.
/// </summary>
public static class Grants
{
    static readonly Saved<Prize[]> pending = new("Tormel.PendingPrizes", []);

    public static void Owe(Prize prize) => pending.Value = [.. pending.Value, prize];

    /// <summary>The coins that a place owes, to be shown before they are paid.</summary>
    public static int Owed(string place) =>
        pending.Value.Where(prize => prize.Place == place).Sum(static prize => prize.Coins);

    /// <summary>Takes what was won at a place, to hand it over in the same step.</summary>
    public static Prize[] Take(string place, int number = 0)
    {
        var taken = Array.FindAll(pending.Value, IsWanted);
        if (taken.Length > 0)
            pending.Value = Array.FindAll(pending.Value, prize => !IsWanted(prize));
        return taken;

        bool IsWanted(Prize prize) => prize.Place == place && prize.Number == number;
    }

    /// <summary>Takes everything that the last run of the game still owes.</summary>
    public static Prize[] TakeAll()
    {
        var taken = pending.Value;
        if (taken.Length > 0)
            pending.Delete();
        return taken;
    }
}
