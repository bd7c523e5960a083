/*
 * Turns skin events into log lines and Firebase events, as extension methods on Tracking. An
 * unlock event is filled from the skin's data, with GetSkinUnlockMethod and GetSkinCost deriving
 * two of its values; a selection event needs nothing but its arguments. The two button methods
 * write a log line and send no event.
 */
using Tormel.Game.Blocks.Skins;

namespace Tormel.Game.Features.Skins.Reports;

/// <summary>What the event log tells of skins.</summary>
public static class SkinTrackingExtension
{
    /// <summary>
    /// Looked up at each call, so the class holds on to no context of its own.
    /// </summary>
    static GameContext Game => Contexts.sharedInstance.game;

    /// <param name="level">Number of completed levels.</param>
    public static void TrackSkinUnlocked(
        this Tracking tracking,
        string skinType,
        string skinId,
        int level
    ) =>
        tracking.Track(
            _ => Log.Info($"TrackSkinUnlocked({skinType}, {skinId}, {level + 1})"),
            log =>
            {
                // The id must belong to an existing skin entity; an unknown one ends in a null
                // reference here.
                var skin = Game.GetEntityWithSkinId(skinId)!.skinData.Value;
                // An override that is null or empty gives way to the unlock type as text. The cost
                // of a Money skin is worked back from the price now asked for its type: with a
                // next price of 700 and a ThemeCostIncrease of 100 it is 600. Without a price
                // entity for that type it is 0. A Buy skin reports its UnlockOrder as both unlock
                // value and cost.
                log.LogFirebaseEvent(
                    2,
                    "skin_unlocked",
                    ("id", $"{skinType}_{skinId}"),
                    ("skin_type", skinType),
                    ("skinId", skinId),
                    (
                        "purchase_type",
                        skin.PurchaseTypeTrackingOverride is { Length: > 0 } place
                            ? place
                            : skin.UnlockType.ToString()
                    ),
                    ("unlock_value", skin.UnlockOrder),
                    ("method", GetSkinUnlockMethod(skin)),
                    ("balance", CurrencyService.GetGoldCurrencyBalance()),
                    ("cost", GetSkinCost(skin))
                );
            }
        );

    /// <summary>
    /// The level counts completed levels, so 3 is logged as 4. It goes into the log line alone; the
    /// event carries no level.
    /// </summary>
    public static void TrackSkinSelected(
        this Tracking tracking,
        string skinType,
        string skinId,
        int level,
        string method
    ) =>
        tracking.Track(
            _ => Log.Info($"TrackSkinSelected({skinType}, {skinId}, {level + 1}, {method})"),
            log =>
                log.LogFirebaseEvent(
                    1,
                    "skin_selected",
                    ("id", $"{skinType}_{skinId}"),
                    ("skin_type", skinType),
                    ("skinId", skinId),
                    ("method", method)
                )
        );

    public static void TrackSkinSelectorButton(this Tracking tracking) =>
        tracking.Track(static _ => Log.Info("TrackSkinSelectorButton"));

    public static void TrackInstagramSkinButton(this Tracking tracking) =>
        tracking.Track(static _ => Log.Info("TrackInstagramSkinButton"));

    /// <summary>Whether the player chose the skin or got one of several.</summary>
    public static string GetSkinUnlockMethod(SkinData skin) =>
        skin.UnlockType
            is SkinUnlockType.Money
                or SkinUnlockType.Progress
                or SkinUnlockType.Chest
                or (>= SkinUnlockType.Xmas2022 and <= SkinUnlockType.Valentine2024)
            ? "random"
            : "specific";

    /// <summary>What the player paid. By now the next one of its kind is dearer already.</summary>
    public static int GetSkinCost(SkinData skin) =>
        skin.UnlockType switch
        {
            SkinUnlockType.Money when Game.GetEntityWithSkinCost(skin.Type) is { } next =>
                next.skinCost.Value - Configs.Skin.ThemeCostIncrease,
            SkinUnlockType.Buy => skin.UnlockOrder,
            _ => 0,
        };
}
