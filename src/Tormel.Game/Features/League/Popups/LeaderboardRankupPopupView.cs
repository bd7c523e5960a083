/*
 * Shows the player's place among its neighbours and, if a climb was asked for, moves the line up
 * from the earlier place. A climb that wins a league has no button and leads on to the popup of
 * the new cup when it ends. Any other ends in a celebration, with a button to go on.
 */
using Tormel.Game.Features.League.Week;
using static Tormel.Game.Base.Ui.Kit;

namespace Tormel.Game.Features.League.Popups;

/// <summary>The player's place in the league, and the climb there. Who has come far enough goes on into the next league.</summary>
[ViewAsset("LeaderboardRankView")]
public sealed class LeaderboardRankupPopupView
    : SimplePopup,
        IAnyLeaderboardCloseActivePanelsListener
{
    const float ClimbTime = 0.5f;

    bool climbs;

    protected override void Build()
    {
        ListenLater(() => Scope.Listen<IAnyLeaderboardCloseActivePanelsListener>(this));
        var game = Contexts.game;
        // Read before it is cleared: the request counts for one opening only, and OnDestroyed
        // still needs to know of it.
        climbs = game.showLeaderboardRank;
        game.showLeaderboardRank = false;
        var place = game.leaderboardCurrentRank.Value;
        // The start is found by going back: place 40 after a gain of 25 begins at 65, but never
        // below the last place.
        var from = climbs
            ? Math.Min(LeagueRanks.Last, place + game.leaderboardRankIncreaseAmount.Value)
            : place;
        var leaguesUp = climbs && game.isLeaderboardReadyToLeagueUp;
        var look = LeaderboardService.GetLeagueSpecification(game.leaderboardCurrentLeague.Value);
        // A climb into the next league ends at LeagueUp or better, even if the stored place is
        // further down.
        var list = new LeagueClimb(
            from,
            leaguesUp ? Math.Clamp(place, 1, LeagueRanks.LeagueUp) : place
        );
        Figure(look.CupSprite, 420);
        Add(
            Heading(
                Title(LeagueTexts.NameOf(look.LeagueType)),
                Subtitle(
                    Localization.Current.LeagueMoves(Grouped(game.leaderboardTotalMoveAmount.Value))
                )
            ),
            list
        );
        if (leaguesUp)
            At(ClimbTime, () => list.Climb(Scope).OnComplete(GoToNextLeague));
        else
        {
            Add(At(ClimbTime, MainAnswer(Localization.KeyAnswerGoOn)));
            if (from > place)
                At(ClimbTime, () => list.Climb(Scope).OnComplete(Celebrate));
        }
    }

    public override void OnDestroyed(GameEntity entity)
    {
        // The amounts are used up only once a climb was shown. With a league still to be won they
        // stay as they are.
        if (climbs && !Contexts.game.isLeaderboardReadyToLeagueUp)
        {
            Contexts.game.ReplaceLeaderboardRankIncreaseAmount(0);
            Contexts.game.ReplaceLeaderboardRankDecreaseAmount(0);
        }
        base.OnDestroyed(entity);
    }

    public void OnAnyLeaderboardCloseActivePanels(GameEntity entity) => Close();

    void GoToNextLeague()
    {
        Contexts.game.Open<LeaderboardLeagueRankUpPopupView>().isLevelCompleteBlocker = true;
        Close();
    }
}
