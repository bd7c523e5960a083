using Tormel.Game.Features.Modes.Endless;

namespace Tormel.Game.Features.Progression.GiftBoxes;

public static class GiftBoxTrackingExtension
{
    /// <summary>The player has decided about a gift box.</summary>
    public static void TrackGiftBox(this Tracking tracking, bool isOpened) =>
        tracking.Track(
            "gift_box_fdx",
            ("result", isOpened ? "open" : "decline"),
            (
                "progression",
                EndlessService.IsEndlessModeActive(Contexts.sharedInstance)
                    ? "endless"
                    : LevelService.CurrentLevelType.ToLowerInvariant()
            ),
            ("layer", Layer + 1)
        );

    /// <summary>That of the offered box, from 0; -1 outside of the endless mode.</summary>
    static int Layer =>
        Contexts.sharedInstance.game.giftBoxToCollectEntity is { hasEndlessLayer: true } box
            ? box.endlessLayer.Value
            : -1;

    /// <summary>What came out of the gift that fills up from level to level.</summary>
    public static void TrackGiftBar(this Tracking tracking, GiftBoxResultComponent gift) =>
        tracking.Track(
            "gift_box",
            (
                "reward_type",
                gift.RewardType switch
                {
                    GiftBoxRewardType.Coin => "coins",
                    GiftBoxRewardType.Puzzle => "puzzle_piece",
                    GiftBoxRewardType.Skin => "skin",
                    _ => "",
                }
            ),
            ("reward_id", gift.SkinId),
            ("progression", "normal"),
            ("amount", gift.RewardAmount),
            ("level", LevelService.CompletedLevels + 1),
            ("result", gift.Collected ? "open" : "decline")
        );
}
