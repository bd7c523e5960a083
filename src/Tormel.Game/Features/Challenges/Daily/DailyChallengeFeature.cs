/*
 * Connects the daily calendar to the rest of the game. Begin creates the one challenge entity that
 * stands for whatever day is played, and adds the calendar to the main screen. Reactions to level
 * starts and wins, and the AttemptOver event, then mark days as won and report to the event log.
 * All but the unlock report act only while IsPlaying says that the current challenge is a daily
 * one.
 */
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Features.Challenges.Levels;

namespace Tormel.Game.Features.Challenges.Daily;

/// <summary>A level for each day of the calendar.</summary>
sealed class DailyChallengeFeature : Feature
{
    readonly GameContext game;

    public DailyChallengeFeature(Contexts contexts)
    {
        game = contexts.game;
        Add(new AtStart(Begin));
        Add(game.On(GameMatcher.CurrentLevel.Added(), ReportStart));
        Add(game.On(GameMatcher.LevelComplete.Added(), CompleteDay));
        Add(game.On(GameMatcher.StartLevel.Added(), ReportUnlock));
    }

    void Begin()
    {
        // The entity carries no date. Which day is being played is told by
        // LastDailyChallengePlayedMetadata.
        var challenge = game.CreateEntity();
        challenge.AddChallengeLevel(
            DailyChallengeService.Challenge,
            ChallengeCategory.DailyChallenges
        );
        challenge.AddChallengeState(ChallengeState.Available);
        challenge.AddChallengeType(ChallengeType.MovesAndTime);
        challenge.isChallengeSaveDisabled = true;
        // Only the exact name TimeAndMoves sets the flag.
        game.isCanShowDailyChallengesMovesAndTime =
            Configs.TormelDailyChallenges.MonthsConfigSet == "TimeAndMoves";
        LevelService.AttemptOver += ReportEnd;
        MainScreen.Add(
            Place.Calendar,
            new("calendar", Localization.KeyCalendarTitle, Open)
            {
                Screen = ViewAssets.NameOf<DailyChallengesScreenView>(),
                OpensAt = static () => Configs.TormelDailyChallenges.UnlockLevel,
                MayOpen = static () => DailyChallengeService.AreDailyChallengesUnlocked,
                HasNews = static () => !IsTodayWon,
                Note = static () =>
                    IsTodayWon ? TimeText.Units(Host.Current.Clock.LeftOfToday, 1) : "",
            }
        );
    }

    /// <summary>
    /// While today is open the menu entry has news; once it is won, the entry shows the time left
    /// of today instead.
    /// </summary>
    static bool IsTodayWon => DailyChallengeService.IsDayCompleted(DailyChallengeService.Today);

    void Open()
    {
        // The place and the month are set before the screen opens, so that it finds today's month
        // and not the one looked at last.
        game.ReplaceDailyChallengeMenuMetadata("main_screen");
        game.ReplaceFocusedDailyChallengeMonth(DailyChallengeService.Today);
        game.Open<DailyChallengesScreenView>();
    }

    static bool IsPlaying =>
        ChallengesService.Current is { challengeLevel.Category: ChallengeCategory.DailyChallenges };

    /// <summary>
    /// It counts from the moment of the win, whatever becomes of the celebration. What else a day brings comes with its first
    /// win only.
    /// </summary>
    void CompleteDay(List<GameEntity> completed)
    {
        if (!IsPlaying || !DailyChallengeService.AreDailyChallengesUnlocked)
            return;
        // Taken from the metadata and not from the clock: a missed day played later counts for
        // itself, as does a level finished after midnight.
        var day = game.lastDailyChallengePlayedMetadata.Date;
        // A day won before ends here, so the completion signal isn't raised twice for it.
        if (DailyChallengeService.IsDayCompleted(day))
            return;
        // Marked first, so whoever reacts to the signal finds the day already completed.
        DailyChallengeService.CompleteDay(day);
        game.isDailyChallengeCompleted = true;
    }

    static void ReportStart(List<GameEntity> levels)
    {
        if (IsPlaying)
            Tracking.Instance.TrackDailyChallengeLevelStart();
    }

    static void ReportEnd(AttemptEnd how)
    {
        if (!IsPlaying)
            return;
        // Any other end of an attempt is reported as leaving the level.
        if (how is AttemptEnd.Won or AttemptEnd.Lost)
            Tracking.Instance.TrackDailyChallengeLevelFinished(how == AttemptEnd.Won);
        else
            Tracking.Instance.TrackDailyChallengeLevelExit();
    }

    /// <summary>Once, at the first level of the main track from which on the calendar is open.</summary>
    void ReportUnlock(List<GameEntity> starts)
    {
        // Challenge levels don't count here even if the calendar is already open. The flag is
        // saved, which keeps the report from being repeated in later sessions.
        if (
            game.isDailyChallengesFirstTimeOpen
            || !LevelService.IsMainTrack
            || !DailyChallengeService.AreDailyChallengesUnlocked
        )
            return;
        game.isDailyChallengesFirstTimeOpen = true;
        Tracking.Instance.TrackDailyChallengeUnlockFeature(LevelService.CompletedLevels);
    }
}
