using Tormel.Game.Blocks.Levels.Records;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Challenges.Levels;
using Tormel.Game.Features.Progression.GiftBoxes;
using Tormel.Game.Features.Progression.Lives;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Game.Features.Progression.Rank;
using Tormel.Game.Features.SpecialBlocks.PowerUps;
using Tormel.Game.Features.SpecialBlocks.TrappedCharacters;

namespace Tormel.Game.Features.MainTrack.Reports;

/// <summary>What this game adds to the events of its levels.</summary>
public static class TormelLevelTrackingExtension
{
    static GameContext Game => Contexts.sharedInstance.game;

    /// <param name="level">The level that was asked for; past the end its layout is another one.</param>
    /// <param name="location">Where the player asked for the level.</param>
    public static void TrackLevelStart(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        string levelType,
        string location
    )
    {
        var isMainTrack = levelType == LevelService.MainTrack;
        var blocks = Game.GetGroup(BlockService.BlockMatcher).Count;
        List<CorvaneParameter> values =
        [
            ("location", location),
            ("has_gift_box", GiftBoxService.IsGiftBoxLevel(Contexts.sharedInstance) ? 1 : 0),
            UnlockType(level, levelType),
        ];
        if (levelType != LevelService.Challenge && Configs.Tormel.LevelCategoriesEnabled)
            values.Add(("level_difficulty", LevelService.GetLevelDifficultyString(level)));
        values.Add(("block_amount", blocks));
        values.Add(("main_track_moves", Configs.Tormel.MainMovesEnabled ? 1 : 0));
        if (TrappedCharactersService.IsEnabled)
            values.Add(("saved_characters", TrappedCharactersService.GetUnlockedCharactersCount()));
        if (isMainTrack && HasMoveGoal(level))
            values.Add(("move_goal", MovesOnTheMainTrackService.CalculateMoves(level, blocks)));
        if (isMainTrack)
        {
            values.Add(BlockerKinds.AtStart(LevelService.CurrentLevel));
            values.Add(Lives());
        }
        tracking.TrackLevelStartIncludingBlockSkinID(
            level,
            shownLevel,
            reused,
            levelType,
            [.. values]
        );
        if (isMainTrack && Game.hasLevelMechanicsTrackingData)
            tracking.Track(
                "temp_event",
                ("event", "level_start_mechanics_fdx"),
                ("details", Game.levelMechanicsTrackingData.Value)
            );
    }

    public static void TrackLevelStartIncludingBlockSkinID(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        string levelType,
        params CorvaneParameter[] otherParams
    ) =>
        tracking.TrackLevelStart(
            level,
            shownLevel,
            reused,
            levelType,
            [.. otherParams, SkinsInUse()]
        );

    /// <summary>A main-track level was won. After a restart it counts as a retry.</summary>
    public static void TrackMainTrackWin(this Tracking tracking, LevelMetaData data)
    {
        var (level, shown, reused) = Current();
        CorvaneParameter[] values =
        [
            .. Effort(),
            ("moves_used", MovesSaves.UsedOnLevel[shown]),
            ("extra_moves_request", MovesSaves.ExtraOnLevel[shown]),
            LivesAtEnd(),
            .. SkinsAndBlockers(),
        ];
        if (data.Retries < 1)
            tracking.TrackLevelComplete(level, shown, reused, data, values);
        else
            tracking.TrackLevelRetry(level, shown, reused, data, values);
    }

    /// <summary>A main-track level was lost because its moves ran out.</summary>
    public static void TrackOutOfMoves(this Tracking tracking, LevelMetaData data)
    {
        var (level, shown, reused) = Current();
        tracking.TrackLevelFail(
            level,
            shown,
            reused,
            data,
            [
                .. Effort(),
                ("moves_left", Game.GetGroup(BlockService.BlockMatcher).Count),
                ("moves_used", MovesSaves.UsedOnLevel[shown]),
                ("extra_moves_request", MovesSaves.ExtraOnLevel[shown]),
                .. SkinsAndBlockers(),
            ]
        );
    }

    /// <summary>A main-track level was lost because no life was left.</summary>
    public static void TrackOutOfLives(this Tracking tracking, LevelMetaData data)
    {
        var (level, shown, reused) = Current();
        tracking.TrackLevelFail(
            level,
            shown,
            reused,
            data,
            [.. Effort()[..2], LivesAtEnd(), .. SkinsAndBlockers()]
        );
    }

    /// <summary>The end of a level of any mode. Its numbers go out as they are.</summary>
    public static void TrackLevelEndIncludingSkinIds(
        this Tracking tracking,
        int level,
        int shownLevel,
        bool reused,
        LevelMetaData data,
        string result,
        params CorvaneParameter[] otherParams
    ) =>
        tracking.TrackLevelEnd(
            level,
            shownLevel,
            reused,
            data,
            result,
            [.. otherParams, .. SkinsAndBlockers()]
        );

    /// <summary>Some levels have another name in the event log: <c>ReportAs("Fire", () => Tracking...)</c>.</summary>
    public static void ReportAs(string levelType, Action report)
    {
        var real = Game.levelType.Value;
        Game.ReplaceLevelType(levelType);
        try
        {
            report();
        }
        finally
        {
            Game.ReplaceLevelType(real);
        }
    }

    /// <param name="level">Counted from 0.</param>
    /// <param name="result">"complete", "fail", "retry" or "exit".</param>
    public static void TrackChallengeEnd(
        this Tracking tracking,
        int level,
        LevelMetaData data,
        string result
    ) =>
        tracking.TrackLevelEndIncludingSkinIds(
            level + 1,
            level + 1,
            reused: false,
            data,
            data.Skipped && result is ("complete" or "fail") ? "skip" : result
        );

    /// <summary>Other levels are in the game than at its last start.</summary>
    public static void TrackLevelSetChange(this Tracking tracking, string levelSet) =>
        tracking.Track("level_size", ("value", levelSet));

    public static void TrackProgressionFunnel(this Tracking tracking) =>
        tracking.Track("progression_funnel", ("key", "end_of_content"));

    static (int Level, int Shown, bool Reused) Current() =>
        (LevelService.CurrentLevel, LevelService.CompletedLevels, Game.isLevelReused);

    static CorvaneParameter[] Effort() =>
        [
            ("ranks_complete", RankSaves.RankUpsOnLevel[LevelService.CompletedLevels]),
            ("nr_power_used", PowerupService.UsedOnLevel[LevelService.CompletedLevels]),
            (
                "move_goal",
                Configs.Tormel.MainMovesEnabled && Game.hasMovesOnMainTrackInitialMoves
                    ? Game.movesOnMainTrackInitialMoves.Value
                    : -1
            ),
        ];

    /// <summary>The first limited level is told without its goal.</summary>
    static bool HasMoveGoal(int level) =>
        Configs.Tormel.MainMovesEnabled && level > Configs.Tormel.MainMovesStartLevel;

    static CorvaneParameter UnlockType(int level, string levelType) =>
        (
            "unlock_type",
            levelType == LevelService.Challenge ? ChallengeUnlock(level) : "progression"
        );

    static string ChallengeUnlock(int level) =>
        Game.GetEntityWithChallengeLevel(level, ChallengesService.CurrentCategory) switch
        {
            null => "",
            { hasChallengeCosts: true, challengeCosts.Value: > 0 } => "coin",
            _ => "progression",
        };

    /// <summary>Only the main track has blocks that stand in the way.</summary>
    static CorvaneParameter[] SkinsAndBlockers() =>
        LevelService.IsMainTrack
            ? [SkinsInUse(), BlockerKinds.AtEnd(LevelService.CurrentLevel)]
            : [SkinsInUse()];

    static CorvaneParameter SkinsInUse() =>
        (
            "skin_pit",
            SafeJson.ToText(
                new SkinPitData(Skin("Blocks"), Skin("Tap"), Skin("Trails"), Skin("WinEffect"))
            )
        );

    static string Skin(string type) => Game.GetEntityWithSkinSelected(type)?.skinSelected.Id ?? "";

    static CorvaneParameter Lives()
    {
        var config = Configs.LivesOnMainTrack;
        return ("lives", SafeJson.ToText(new LivesData(config.Enabled, config.MaxLives)));
    }

    static CorvaneParameter LivesAtEnd()
    {
        var config = Configs.LivesOnMainTrack;
        var left = Game.GetEntityWithLivesLeft(config.LifeCategoryId)?.livesLeft.Amount ?? 0;
        return (
            "lives",
            SafeJson.ToText(
                new LivesEndData(
                    config.Enabled,
                    config.MaxLives,
                    LivesOnMainTrackService.ExtraLivesOnLevel,
                    left
                )
            )
        );
    }
}
