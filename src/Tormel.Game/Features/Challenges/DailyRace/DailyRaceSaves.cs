namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>What isn't saved with a component of its own.</summary>
static class DailyRaceSaves
{
    /// <summary>By day, month and year: the day has had its race.</summary>
    public static readonly PerName<bool> Raced = new("DailyRace.Day.");

    // By the number of the racer.
    public static readonly PerLevel<int> Milestone = new("DailyRace.Milestone.");
    public static readonly PerLevel<int> NpcIndex = new("DailyRace.NpcIndex.");
    public static readonly PerLevel<string> PlayerName = new("DailyRace.PlayerName.", "");
}
