/*
 * Builds one of two screens from the same state. When a league has been won, only the road, the
 * next cup and its name appear, the flag moves on, and the prizes open by themselves. Otherwise
 * the road stands above a panel with the player's place and a list of all places, whose lines
 * ShowPlace fills from the rivals and the state. A new player flag is passed to the road and the
 * list, and a close request closes the screen.
 */
using Tormel.Game.Features.League.Profile;
using Tormel.Game.Features.League.Rewards;
using Tormel.Game.Features.League.Rivals;
using Tormel.Game.Features.League.Week;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Popups;

/// <summary>
/// The leagues, and the thousand players of the present one. Whoever has just won the next league is taken there and on to
/// its prizes.
/// </summary>
[ViewAsset("LeaderboardLeaguesScreenPopupView")]
public sealed class LeaderboardLeaguesPopupView
    : FullScreen,
        IAnyLeaderboardCloseActivePanelsListener,
        IAnyLeaderboardPlayerFlagIdListener
{
    LeagueRoad road = null!;
    /// <summary>
    /// Stays null when a league has just been won, as that screen has no list.
    /// </summary>
    CellColumn<int, LeaderboardRankElementView> places = null!;
    LeagueRivals rivals = null!;

    protected override string Title => Localization.KeyLeaderboardHeaderTitle;

    protected override void Build()
    {
        var game = Contexts.game;
        var league = game.leaderboardCurrentLeague.Value;
        var rank = game.leaderboardCurrentRank.Value;
        ListenLater(() =>
        {
            Scope.Listen<IAnyLeaderboardCloseActivePanelsListener>(this);
            Scope.Listen<IAnyLeaderboardPlayerFlagIdListener>(this);
        });
        // Rivals come from the stored start of the week and the league, the same pair that
        // LeagueClimb uses, so both popups ask for the same players.
        rivals = new(game.leaderboardStartTime.Value, league);
        road = new(league);
        if (game.isLeaderboardReadyToLeagueUp)
        {
            var next = VellfairService.GetNextLeaderboardLeagueType();
            var cup = LeaderboardService.GetLeagueSpecification(next).CupSprite;
            Add(road, new StandingFigure(cup, 760), Celebration(LeagueTexts.NameOf(next)));
            // The only way on from here is to the prizes, which open by themselves.
            BackButton!.Active = false;
            // The flag lands at 1.26 and the cup opens at 1.3, so the prizes at 2 come after both.
            road.GoOn(Scope, next).At(2, ShowPrizes);
            return;
        }
        Corner(new WeekTimer());
        // Each record is a place, counted from 1, while ShowRecord takes an index from 0: the
        // button that finds the player passes rank - 1, so place 1 is record 0.
        places = new(() => new(), ShowPlace)
        {
            CellHeight = LeaderboardRankElementView.RowHeight,
            Spacing = new(0, 12),
            Records = [.. Enumerable.Range(1, LeagueRanks.Last)],
        };
        Add(
            road,
            new HeroPanel(
                new Eyebrow(LeagueTexts.NameOf(league)),
                Text(Localization.Current.LeaguePlace(Grouped(rank)), UiLabelStyle.HeroTitle),
                Text(
                    Localization.Current.LeagueShare($"{ShareOfPlayers(league)}"),
                    UiLabelStyle.Copy
                ),
                NextLeague(league),
                Row(
                    Button(
                            Localization.KeyLeagueFindMe,
                            () => places.ShowRecord(rank - 1),
                            UiButtonStyle.Sun
                        )
                        .Sized(300, 112),
                    IconButton("profile", () => Contexts.game.Open<LeaderboardProfilePopupView>())
                        .Sized(112, 112)
                )
            )
            {
                Picture = LeaderboardService.GetLeagueSpecification(league).CupSprite,
            },
            places
        );
        Arrows();
    }

    /// <summary>Where it opens, and the coins that it brings.</summary>
    static Element NextLeague(LeaderboardLeagueType league)
    {
        // Nothing follows Diamond, and league + 1 would leave the enum. The hidden gap still gives
        // the panel an element to hold.
        if (league == LeaderboardLeagueType.Diamond)
            return Gap(0).Shown(false);
        var row = Row(
            Text(Localization.Current.LeagueNext($"{LeagueRanks.LeagueUp}"), UiLabelStyle.Copy),
            Coins(
                LeaderboardService.GetAttributes(league + 1).CoinRewardAmount,
                isGain: true,
                size: 40
            )
        );
        row.Spacing = 16;
        return row;
    }

    public void OnAnyLeaderboardCloseActivePanels(GameEntity entity) => Close();

    public void OnAnyLeaderboardPlayerFlagId(GameEntity entity, string value)
    {
        road.PlayerFlag = value;
        // The records are set to themselves to have the lines filled again, since ShowPlayer reads
        // the flag only when it is called.
        if (places != null)
            places.Records = places.Records;
    }

    void ShowPlace(LeaderboardRankElementView row, int rank)
    {
        var game = Contexts.game;
        var own = game.leaderboardCurrentRank.Value;
        // The place is read anew for each line and not taken from Build, so a line filled later
        // follows the state of that moment.
        if (rank == own)
        {
            row.ShowPlayer(rank);
            return;
        }
        // Moves are worked out from the rank, the player's own place and moves, and the upper
        // bound of the moves that lead to the next league.
        var moves = LeagueRivals.MovesAt(
            rank,
            own,
            game.leaderboardTotalMoveAmount.Value,
            LeaderboardService
                .GetAttributes(game.leaderboardCurrentLeague.Value)
                .MinMaxMoveToLeagueUp.Y
        );
        row.Show(rank, rivals.At(rank, own), moves);
    }

    /// <summary>Percent of all players who are said to be here; it stays for as long as the league does.</summary>
    int ShareOfPlayers(LeaderboardLeagueType league)
    {
        var range = LeaderboardService.GetAttributes(league).MinMaxPlayerPercentage;
        var share = Contexts.game.leaderboardPlayerPercentage.Value;
        // The lower end belongs to the range and the upper does not: with 5 to 10, a stored 7 is
        // kept, while 10 is drawn anew. A new draw is stored at once, so the next opening shows
        // the same number.
        if (share >= range.X && share < range.Y)
            return share;
        share = RandomService.Game.Int(range.X, range.Y);
        Contexts.game.ReplaceLeaderboardPlayerPercentage(share);
        return share;
    }

    void ShowPrizes()
    {
        Contexts.game.Open<LeaderboardRewardPopup>().isLevelCompleteBlocker = true;
        Close();
    }
}
