using Tormel.Game.League.Rivals;
using Tormel.Game.League.Week;

namespace Tormel.Game.League.Popups;

/// <summary>
/// The places around the player, and the climb to a better one: the player's line stays in the middle while the others pass
/// below it, fast at first and one by one at the end.
/// </summary>
public sealed class LeagueClimb : Element
{
    const float Step = LeaderboardRankElementView.RowHeight + 12;
    const float GrowTime = 0.2f;

    /// <summary>It reaches a little over the margins of its card, for the line that grows.</summary>
    new const float Width = 832;

    /// <summary>The climb has this long for its fast part.</summary>
    const float MoveDuration = 2.25f;
    const int LastSteps = 5;
    const float SlowerBy = 0.25f;

    readonly int half;
    readonly LeagueRivals rivals;
    readonly LeaderboardRankElementView[] rows;
    readonly int[] shown;
    readonly LeaderboardRankElementView player = new();
    readonly int moves;
    readonly int movesToTheTop;

    /// <param name="from">The place at which it begins.</param>
    public LeagueClimb(int from, int rowCount = 7)
        : base("climb")
    {
        var game = Contexts.sharedInstance.game;
        var league = game.leaderboardCurrentLeague.Value;
        rivals = new(game.leaderboardStartTime.Value, league);
        moves = game.leaderboardTotalMoveAmount.Value;
        movesToTheTop = LeaderboardService.GetAttributes(league).MinMaxMoveToLeagueUp.Y;
        half = LeaderboardService.GetPlayerIndex(rowCount);
        Clips = true;
        SizeDelta = new(Width, rowCount * Step - 12 + 2 * Edge);
        // One more at each end comes in while another goes.
        rows = new LeaderboardRankElementView[rowCount + 2];
        shown = new int[rows.Length];
        for (var i = 0; i < rows.Length; i++)
            Seat(rows[i] = new());
        Seat(player);
        player.ShowPlayer(from);
        Show(from);
    }

    /// <summary>Room in which the player's line may grow.</summary>
    static float Edge => 14;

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

    public Timeline Climb(Scope scope, int to)
    {
        var from = player.Rank;
        var timeline = Timeline.In(scope);
        timeline.Unscaled = true;
        timeline.Then(Tweens.Scale(player, 1.06f, GrowTime));
        var at = GrowTime;
        var place = from;
        foreach (var seconds in TimesOf(Math.Max(0, from - to)))
        {
            var last = place--;
            timeline.At(at, Tweens.Float(last, last - 1, seconds, Show).By(Ease.InOutSine));
            timeline.At(at + seconds / 2, Pass);
            at += seconds;
        }
        timeline.At(at, Tweens.Scale(player, 1, 0.25f).By(Ease.OutBounce));
        timeline.At(at + 0.25f, static () =>
            TapticFeedbackService.Instance.Impact(ImpactFeedback.Medium)
        );
        return timeline;
    }

    static void Pass()
    {
        TapticFeedbackService.Instance.Impact(ImpactFeedback.Light);
        Sounds.Play(Sound.Tab, 0.5f);
    }

    /// <param name="place">The player's, which may lie between two.</param>
    void Show(float place)
    {
        var passed = (int)MathF.Floor(place);
        var share = place - passed;
        player.MoveTo((int)MathF.Round(place));
        var first = passed - half - 1;
        for (var i = 0; i < rows.Length; i++)
        {
            // Each rival keeps its line for as long as it is in sight.
            var rival = first + (i - first).Mod(rows.Length);
            var row = rows[i];
            row.Active = rival is > 0 and < LeagueRanks.Last;
            if (!row.Active)
                continue;
            // Whoever is being overtaken passes below the player's line, the others move by one place.
            var offset =
                rival < passed ? rival - place
                : rival > passed ? rival + 1 - place
                : 1 - 2 * share;
            var rank = offset < 0 ? rival : rival + 1;
            if (shown[i] != rival)
            {
                shown[i] = rival;
                row.Show(rank, rivals[rival], MovesAt(rank, player.Rank));
            }
            row.MoveTo(rank);
            row.AnchoredPosition = new(0, -offset * Step);
        }
    }

    int MovesAt(int rank, int playerRank) =>
        LeagueRivals.MovesAt(rank, playerRank, moves, movesToTheTop);

    void Seat(LeaderboardRankElementView row)
    {
        this.Put(row);
        row.AnchorMin = new(0, 0.5f);
        row.AnchorMax = new(1, 0.5f);
        row.SizeDelta = new(-2 * 24, LeaderboardRankElementView.RowHeight);
    }
}
