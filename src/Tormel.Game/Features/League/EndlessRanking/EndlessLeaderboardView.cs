/*
 * Draws the standings once and moves the player's line through them. The constructor shows the old
 * place, and Climb runs a timeline that calls Move with a share from 0 to 1, from which rank,
 * score and place are interpolated. The overrides tell the base list which rivals there are and
 * what rank stands beside them.
 */
using Tormel.Game.Features.League.Lists;

namespace Tormel.Game.Features.League.EndlessRanking;

/// <summary>The all-time list around the player, and the climb by what was cleared since it was last seen.</summary>
sealed class EndlessLeaderboardView : ClimbingList<EndlessLeaderBoardItemView>
{
    const float ClimbSeconds = 2;
    const float GrowTime = 0.2f;

    readonly EndlessStandings standings;
    int lastPassed;

    public EndlessLeaderboardView(int rowCount = 5)
        : base(rowCount)
    {
        // This also stores the present score and rank in the game, so the climb can be shown by
        // this view only; the next one starts from here.
        standings = new(Contexts.sharedInstance);
        ShowPlayer(0);
        Show(standings.OldPlace);
    }

    /// <summary>The player has another name.</summary>
    public void Rename(string name) =>
        Player.Show(
            Player.Rank,
            standings.Player with
            {
                Name = name,
                Score = Player.Score,
            },
            isOwn: true
        );

    public void Climb(Scope scope)
    {
        if (standings.NewRank == standings.OldRank)
            return;
        lastPassed = standings.OldPlace;
        var climb = Timeline
            .In(scope)
            .At(0, Tweens.Scale(Player, 1.06f, GrowTime))
            .At(0, Tweens.Float(0, 1, ClimbSeconds, Move).By(Ease.InOutSine))
            .At(ClimbSeconds, Tweens.Scale(Player, 1, 0.25f).By(Ease.OutBounce))
            .At(ClimbSeconds + 0.1f, () => Arrive(scope));
        climb.Unscaled = true;
    }

    void Move(float share)
    {
        // Goes first, because Pass below counts with the rank that this writes.
        ShowPlayer(share);
        var place = float.Lerp(standings.OldPlace, standings.NewPlace, share);
        Show(place);
        // Somebody counts as passed from halfway on: between places 8 and 7, 7.4 rounds to 7.
        var passed = (int)MathF.Round(place);
        if (passed == lastPassed)
            return;
        lastPassed = passed;
        Pass(standings.OldRank - Player.Rank);
    }

    /// <param name="share">Of the climb.</param>
    void ShowPlayer(float share) =>
        Player.Show(
            (int)float.Lerp(standings.OldRank, standings.NewRank, share),
            standings.Player with
            {
                Score = (int)float.Lerp(standings.OldScore, standings.Player.Score, share),
            },
            isOwn: true
        );

    protected override int LastPlace => standings.Rivals.Count + 1;

    /// <summary>
    /// Rivals count from 1. Nobody stands above rank 1: with the player at rank 3 and place 11,
    /// rival 9 is first and rival 8 would have rank 0.
    /// </summary>
    protected override bool Exists(int rival) =>
        rival > 0 && rival <= standings.Rivals.Count && standings.RankAt(rival, rival) > 0;

    protected override int RankAt(int rival, int place) => standings.RankAt(rival, place);

    protected override void ShowRival(EndlessLeaderBoardItemView line, int rival, int place) =>
        line.Show(standings.RankAt(rival, place), standings.Rivals[rival - 1]);
}
