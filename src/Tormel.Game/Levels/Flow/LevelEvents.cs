using Tormel.Game.Levels.Records;

namespace Tormel.Game.Levels.Flow;

/// <summary>What the event log hears of levels, numbered as the player sees them.</summary>
static class LevelEvents
{
    public static void Started(Contexts contexts, string location) =>
        Tracking.Instance.Track(
            "level_start",
            ("level", LevelService.CurrentLevel + 1),
            ("shown_level", LevelService.CompletedLevels + 1),
            ("reused", contexts.game.isLevelReused ? 1 : 0),
            ("location", location)
        );

    public static void Completed(Contexts contexts, LevelMetaData data) =>
        Tracking.Instance.Track(
            "level_complete",
            ("level", LevelService.CurrentLevel + 1),
            ("shown_level", LevelService.CompletedLevels + 1),
            ("reused", contexts.game.isLevelReused ? 1 : 0),
            ("duration", data.Duration),
            ("fails", data.Fails),
            ("retries", data.Retries)
        );
}
