using System.Globalization;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League;

/// <summary>
/// What the event log hears of the league: a week begun, a week over, a league reached. Each comes with the number of the week
/// that the player would begin next.
/// </summary>
public static class LeaderboardTrackingExtension
{
    static GameContext Game => Contexts.sharedInstance.game;

    public static void TrackLeaderboardStart(this Tracking tracking) =>
        Log(tracking, "vellfair_start");

    public static void TrackLeaderboardEnd(this Tracking tracking) => Log(tracking, "vellfair_end");

    /// <summary>Names the league that is being left.</summary>
    public static void TrackLeaderboardLeagueUp(this Tracking tracking) =>
        Log(tracking, NameOf(Game.leaderboardCurrentLeague.Value) + "_levelup");

    /// <summary>As places and prizes of the league are called in the log.</summary>
    public static string NameOf(LeaderboardLeagueType league) =>
        league.ToString().ToLowerInvariant();

    static void Log(Tracking tracking, string step) =>
        tracking.LogGenericFirebaseEvent(
            1,
            "feature_funnel",
            "vellfair_league",
            step,
            (Game.leaderboardLifetimeJoins.Value + 1).ToString(CultureInfo.InvariantCulture)
        );
}
