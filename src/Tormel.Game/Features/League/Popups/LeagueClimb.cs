using Tormel.Game.Features.League.Lists;
using Tormel.Game.Features.League.Rivals;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League.Popups;

/// <summary>The climb to a better place in the league: fast at first and one by one at the end.</summary>
public sealed class LeagueClimb : ClimbingList<LeaderboardRankElementView>
{
    const float GrowTime = 0.2f;

    /// <summary>The climb has this long for its fast part.</summary>
    const float MoveDuration = 2.25f;
    const int LastSteps = 5;
    const float SlowerBy = 0.25f;

    readonly LeagueRivals rivals;
    readonly int moves;
    readonly int movesToTheTop;
    readonly int end;

    /// <param name="from">The place at which it begins.</param>
    /// <param name="to">Where it ends.</param>
    public LeagueClimb(int from, int to, int rowCount = 7)
        : base(rowCount)
    {
        end = to;
        var game = Contexts.sharedInstance.game;
        var league = game.leaderboardCurrentLeague.Value;
        rivals = new(game.leaderboardStartTime.Value, league);
        moves = game.leaderboardTotalMoveAmount.Value;
        movesToTheTop = LeaderboardService.GetAttributes(league).MinMaxMoveToLeagueUp.Y;
        Player.ShowPlayer(from);
        Show(from);
    }

    /// <summary>Seconds that the climb over so many places takes.</summary>
    public static float[] TimesOf(int count)
    {
        var fast = MoveDuration / Math.Max(count - LastSteps, 25);
        var times = new float[count];
        var slower = 0f;
        for (var left = count; left > 0; left--)
        {
            if (left <= LastSteps)
                slower = Math.Min(SlowerBy, slower + (float)left / LastSteps);
            times[count - left] = fast + slower;
        }
        return times;
    }

    public Timeline Climb(Scope scope)
    {
        var from = Player.Rank;
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        timeline.Then(Tweens.Scale(Player, 1.06f, GrowTime));
        var at = GrowTime;
        var place = from;
        foreach (var seconds in TimesOf(Math.Max(0, from - end)))
        {
            var last = place--;
            timeline.At(at, Tweens.Float(last, last - 1, seconds, Show).By(Ease.InOutSine));
            timeline.At(at + seconds / 2, () => Pass(from - last + 1));
            at += seconds;
        }
        timeline.At(at, Tweens.Scale(Player, 1, 0.25f).By(Ease.OutBounce));
        timeline.At(at + 0.1f, () => Arrive(scope));
        return timeline;
    }

    protected override void Show(float place)
    {
        Player.MoveTo((int)MathF.Round(place));
        Player.Score = MovesAt(Player.Rank);
        base.Show(place);
    }

    protected override int LastPlace => LeagueRanks.Last;

    protected override bool Exists(int rival) => rival is > 0 and < LeagueRanks.Last;

    protected override void ShowRival(LeaderboardRankElementView line, int rival, int place) =>
        line.Show(place, rivals[rival], MovesAt(rival < end ? rival : rival + 1));

    /// <summary>As it is at the end of the climb: whoever is overtaken on the way has fewer than the player.</summary>
    int MovesAt(int place) => LeagueRivals.MovesAt(place, end, moves, movesToTheTop);
}
