namespace Tormel.Game.Features.League.Week;

/// <summary>What isn't saved with a component of its own.</summary>
public static class LeagueSaves
{
    /// <summary>When the week began, as the player's clock showed it.</summary>
    public static readonly Saved<string> StartTime = new("Leaderboard.StartDateTime", "");

    /// <summary>Made after the end of a week, before the player began the new one.</summary>
    public static readonly Saved<int> MovesOfNextWeek = new("Leaderboard.MovesOfNextWeek", 0);

    public static readonly Saved<int> ClaimedCoins = new("Leaderboard.ClaimedCoins", 0);
    public static readonly Saved<int> ClaimedPuzzles = new("Leaderboard.ClaimedPuzzles", 0);
    public static readonly Saved<string> ClaimedSkin = new("Leaderboard.ClaimedSkin", "");
    public static readonly Saved<int> ClaimedLeagues = new("Leaderboard.ClaimedLeagues", 0);
}
