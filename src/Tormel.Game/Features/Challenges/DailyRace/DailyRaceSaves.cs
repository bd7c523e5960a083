namespace Tormel.Game.Features.Challenges.DailyRace;

/// <summary>What is saved without a component of its own, and keys that others name.</summary>
static class DailyRaceSaves
{
    public const string CoolDownKey = "DAILY_RACE_COOLDOWN";

    // By the number of the racer.
    public static readonly PerLevel<int> Milestone = new("DailyRace.Milestone.");
    public static readonly PerLevel<int> NpcIndex = new("DailyRace.NpcIndex.");
    public static readonly PerLevel<string> PlayerName = new("DailyRace.PlayerName.", "");
}
