/*
 * Restores the saved week at start, offers the league at the right moments and resets it when a
 * new week begins. Initialize fills the game context from LeagueSaves and registers two level
 * openers and a main screen entry, whose callbacks read the context when they are called.
 * Introduce sets isLeaderboardStartNewWeek, and adding that flag is what makes Trigger run and
 * reset start time, rank, league, moves and claims. ShowEnd opens the closing popup but doesn't
 * set that flag itself.
 */
using System.Globalization;
using Tormel.Game.Blocks.Interface;
using Tormel.Game.Blocks.Levels.Openers;
using Tormel.Game.Features.League.Popups;
using Tormel.Game.Features.League.Rewards;

namespace Tormel.Game.Features.League.Week;

/// <summary>
/// Loads the week that is on, begins a new one when it is asked for, and at the start of a level shows what is due: the
/// league itself, or the end of its week.
/// </summary>
sealed class LeagueWeekSystem(Contexts contexts)
    : UnfilteredReactiveSystem<GameEntity>(
        contexts.game,
        GameMatcher.LeaderboardStartNewWeek.Added()
    ),
        IInitializeSystem
{
    /// <summary>
    /// Trigger writes the start with this pattern and ReadStart parses it exactly, so after a
    /// change to it an older saved start can't be read and the player lands in the present week.
    /// </summary>
    const string TimePattern = "yyyy-MM-dd HH:mm:ss";

    readonly GameContext game = contexts.game;

    /// <summary>
    /// Needs leaderboardTotalMoveAmount to have its value already. The previous amount is set level
    /// with it, so no difference between the two is carried over from before the start.
    /// </summary>
    public void Initialize()
    {
        game.ReplaceLeaderboardStartTime(ReadStart());
        game.ReplaceLeaderboardPreviousMoveAmount(game.leaderboardTotalMoveAmount.Value);
        ForgetPlaces();
        game.ReplaceLeaderboardWeeklyClaimStatus(
            new(
                LeagueSaves.ClaimedCoins.Value,
                LeagueSaves.ClaimedPuzzles.Value,
                LeagueSaves.ClaimedSkin.Value
            ),
            LeagueSaves.ClaimedLeagues.Value
        );
        // Both conditions are checked in this order: IsEnd is asked only once the league has been
        // introduced.
        LevelOpeners.Add(
            20,
            () => game.isLeaderboardInitialized && LeaderboardService.IsEnd(),
            ShowEnd
        );
        // Introduce clears the flag that this condition reads, so the introduction isn't due again
        // until the flag is set anew.
        LevelOpeners.Add(30, () => game.isLeaderboardReadyToInitialize, Introduce);
        MainScreen.Add(
            Place.League,
            new("trophy", Localization.KeyLeagueShort, () =>
                game.Open<LeaderboardLeaguesPopupView>()
            )
            {
                OpensAt = static () => Configs.Leaderboard.UnlockLevel,
                MayOpen = () => game.isLeaderboardInitialized,
                Note = () => Kit.Grouped(game.leaderboardTotalMoveAmount.Value),
            }
        );
    }

    protected override void Trigger()
    {
        // Cleared first, because the system reacts to the flag being added: setting a flag that is
        // still set would add nothing and start no week.
        game.isLeaderboardStartNewWeek = false;
        Tracking.Instance.TrackLeaderboardStart();
        game.ReplaceLeaderboardLifetimeJoins(game.leaderboardLifetimeJoins.Value + 1);
        var start = LeaderboardService.GetWeekStartDateTime();
        game.ReplaceLeaderboardStartTime(start);
        LeagueSaves.StartTime.Value = start.ToString(TimePattern, CultureInfo.InvariantCulture);
        // A new week starts a few places above LeagueRanks.Last, which is 1000, and in the lowest
        // places there is much room to climb.
        game.ReplaceLeaderboardCurrentRank(RandomService.Game.Int(994, 999));
        game.ReplaceLeaderboardCurrentLeague(LeaderboardLeagueType.Bronze);
        game.isLeaderboardReadyToLeagueUp = false;
        ForgetPlaces();
        // Previous starts at 0 while the total takes over the moves made between the weeks. With
        // 12 such moves the total is 12 and all 12 are still ahead of the previous amount. The
        // saved number is set to 0 only after it was read, so that the following week doesn't get
        // the same moves again.
        game.ReplaceLeaderboardPreviousMoveAmount(0);
        game.ReplaceLeaderboardTotalMoveAmount(LeagueSaves.MovesOfNextWeek.Value);
        LeagueSaves.MovesOfNextWeek.Value = 0;
        LeagueRewards.Remember(new(0, 0, ""), 0);
    }

    void ForgetPlaces()
    {
        game.ReplaceLeaderboardRankIncreaseAmount(0);
        game.ReplaceLeaderboardRankDecreaseAmount(0);
    }

    /// <summary>Without a start that can be read, the player is in the present week.</summary>
    static DateTime ReadStart() =>
        DateTime.TryParseExact(
            LeagueSaves.StartTime.Value,
            TimePattern,
            CultureInfo.InvariantCulture,
            DateTimeStyles.None,
            out var start
        )
            ? start
            : LeaderboardService.GetWeekStartDateTime();

    /// <summary>
    /// Trigger doesn't run inside this method but when the reactive systems next execute, so the
    /// popup is opened before the new week's values are set.
    /// </summary>
    void Introduce()
    {
        game.isLeaderboardReadyToInitialize = false;
        game.isLeaderboardIntroPopupSeen = true;
        game.isLeaderboardInitialized = true;
        game.isLeaderboardStartNewWeek = true;
        game.Open<LeaderboardIntroPopupView>();
    }

    void ShowEnd()
    {
        // The week was over before the player saw the way up.
        if (LeagueRewards.IsNextLeagueOpen)
            LeagueRewards.LeagueUp();
        game.Open<LeaderboardLeagueWeekEndPopupView>();
        Tracking.Instance.TrackLeaderboardEnd();
    }
}
