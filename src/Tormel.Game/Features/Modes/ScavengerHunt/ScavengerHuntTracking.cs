namespace Tormel.Game.Features.Modes.ScavengerHunt;

static class ScavengerHuntTracking
{
    public static void TrackHuntStart(this Tracking tracking, ScavengerHuntDataComponent hunt) =>
        tracking.Track(
            "scavengerhunt_start",
            ("level_id", hunt.LevelID),
            ("level", hunt.Level),
            ("items_goal", hunt.Goals),
            ("time_goal", hunt.Time)
        );

    /// <param name="result">"complete", "fail" or "exit".</param>
    public static void TrackHuntEnd(this Tracking tracking, string result)
    {
        var game = Contexts.sharedInstance.game;
        var hunt = game.scavengerHuntData;
        tracking.Track(
            "scavengerhunt_end",
            ("level_id", hunt.LevelID),
            ("level", hunt.Level),
            ("items_goal", hunt.Goals),
            (
                "items_remain",
                ScavengerHuntService.Groups.Sum(static group =>
                    group.scavengerHuntCollectableGroup.Count
                )
            ),
            ("time_goal", hunt.Time),
            ("time_remain", Math.Max(0, ScavengerHuntService.Clock?.Seconds ?? 0)),
            ("result", result),
            ("extra_time", game.GetGroup(GameMatcher.ScavengerHuntExtraTimeRequest).Count)
        );
    }
}
