/*
 * Picks the localised text for a league's name, in a long form for titles and a short one for the
 * captions under the cups of the road. Both switches spell out five leagues and leave the rest to
 * the discard arm, so Diamond has no arm of its own. A league added to the enum would compile and
 * read as Diamond until it gets an arm in both.
 */
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League;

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

    /// <summary>"Silver", where six of them stand side by side.</summary>
    public static string ShortNameOf(LeaderboardLeagueType league) =>
        league switch
        {
            LeaderboardLeagueType.Bronze => Localization.KeyLeagueNameBronze,
            LeaderboardLeagueType.Silver => Localization.KeyLeagueNameSilver,
            LeaderboardLeagueType.Gold => Localization.KeyLeagueNameGold,
            LeaderboardLeagueType.Emerald => Localization.KeyLeagueNameEmerald,
            LeaderboardLeagueType.Ruby => Localization.KeyLeagueNameRuby,
            _ => Localization.KeyLeagueNameDiamond,
        };
}
