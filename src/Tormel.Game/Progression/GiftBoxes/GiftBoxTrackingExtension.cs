using Tormel.Game.Modes.Endless;

namespace Tormel.Game.Progression.GiftBoxes;

public static class GiftBoxTrackingExtension
{
    /// <summary>The player has decided about a gift box.</summary>
    public static void TrackGiftBox(this Tracking tracking, bool isOpened) =>
        tracking.Track(
            "gift_box",
            ("result", isOpened ? "open" : "decline"),
            (
                "progression",
                EndlessService.IsEndlessModeActive(Contexts.sharedInstance)
                    ? "endless"
                    : LevelService.CurrentLevelType.ToLowerInvariant()
            )
        );
}
