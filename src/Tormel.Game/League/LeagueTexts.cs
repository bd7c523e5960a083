using Tormel.Game.League.Week;

namespace Tormel.Game.League;

static class LeagueTexts
{
    /// <summary>"Silver league", in the player's language.</summary>
    public static string NameOf(LeaderboardLeagueType league) =>
        league switch
        {
            LeaderboardLeagueType.Bronze => Localization.KeyLeagueBronze,
            LeaderboardLeagueType.Silver => Localization.KeyLeagueSilver,
            LeaderboardLeagueType.Gold => Localization.KeyLeagueGold,
            LeaderboardLeagueType.Emerald => Localization.KeyLeagueEmerald,
            LeaderboardLeagueType.Ruby => Localization.KeyLeagueRuby,
            _ => Localization.KeyLeagueDiamond,
        };
}
