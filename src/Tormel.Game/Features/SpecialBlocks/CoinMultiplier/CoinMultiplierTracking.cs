using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.MainTrack;

namespace Tormel.Game.Features.SpecialBlocks.CoinMultiplier;

/// <summary>What the event log hears of multiplied rewards.</summary>
public static class CoinMultiplierTracking
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <summary>In which part of the game the level is, and what kind of level that is there.</summary>
    public static (string Name, string LevelType) Progression =>
        LevelService.CurrentLevelType switch
        {
            LevelService.MainTrack => (
                LevelService.MainTrack,
                LevelService.GetLevelDifficultyString(Game.currentLevelMetaData.Level)
            ),
            LevelService.Challenge
                when Game.currentLevelMetaData.Level == CustomLevelProvider.DailyChallenge => (
                "DailyChallenge",
                (Game.hasChallengeRemainingTime ? "time" : "")
                    + (Game.hasChallengeRemainingMoves ? "normal" : "")
            ),
            LevelService.Challenge when Game.currentLevelMetaData.Level >= 0 => (
                "Challenge",
                Game.hasNextMemoryStep ? "memory"
                : Game.hasChallengeRemainingMoves ? "normal"
                : Game.hasChallengeRemainingTime ? "time"
                : ""
            ),
            "Mode" when Contexts.sharedInstance.gameMode is { hasGameModeConfig: true } mode => (
                mode.gameModeConfig.Value.ModeTrackingID,
                mode.gameModeConfig.Value.ModeTrackingID
            ),
            _ => ("", ""),
        };

    /// <summary>Where adverts and coins of a multiplier are counted.</summary>
    public static string Place => $"{LevelService.CurrentLevelType}_coin_multiplier";

    /// <summary>Coins from a reward that could be multiplied.</summary>
    public static void TrackCoins(
        this Tracking tracking,
        int amount,
        int balance,
        int times,
        string details,
        string currencyType = "SoftCurrency"
    ) =>
        tracking.TrackCurrencyReceived(
            Place,
            amount,
            balance,
            details,
            currencyType,
            otherParams:
            [
                ("multiplier", times > 1 ? times : 0),
                (
                    "blocks_remaining",
                    BlockService.BlockGroup.Count(static block => block.hasMoveDirection)
                ),
                ("level_id", LevelService.CompletedLevels),
            ]
        );

    /// <summary>The player has decided about a multiplier.</summary>
    /// <param name="times">1 for a reward that was taken as it is.</param>
    /// <param name="besides">What came with the coins.</param>
    /// <param name="stage">Where the reward is from no level: the part of the game, and how far the player is there.</param>
    public static void TrackCoinMultiplierEnd(
        this Tracking tracking,
        string location,
        int times,
        string besides = "",
        (string Name, int Level)? stage = null
    )
    {
        var (progression, levelType) = stage is { } other ? (other.Name, "") : Progression;
        tracking.Track(
            "coin_multiplier_end",
            [
                ("progression", progression),
                ("level_type", levelType),
                ("location", location),
                ("result", times > 1 ? "accept" : "reject"),
                (
                    "level",
                    stage?.Level
                        ?? (LevelService.IsMainTrack ? Game.currentLevelMetaData.Level + 1 : 1)
                ),
                ("currency_types", besides == "" ? "Coins" : $"Coins&{besides}"),
                .. times > 1 ? new CorvaneParameter[] { ("multiplier", times) } : [],
            ]
        );
    }
}
