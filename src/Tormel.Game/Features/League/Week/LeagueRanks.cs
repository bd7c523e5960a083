namespace Tormel.Game.Features.League.Week;

/// <summary>Places won and lost. Both are shown; only their difference counts.</summary>
public readonly record struct RankChange(int Gain, int Loss)
{
    public int From(int rank) => Math.Clamp(rank + Loss - Gain, 1, LeagueRanks.Last);
}

/// <summary>How moves become places. Nobody else plays: the player's place is all there is.</summary>
public static class LeagueRanks
{
    public const int Last = 1000;

    /// <summary>From here on the next league is open.</summary>
    public const int LeagueUp = 100;

    /// <summary>
    /// In a straight line to the place that opens the next league, which is reached at about the league's number of moves.
    /// Now and then others overtake the player for a moment, and are overtaken again in the same breath.
    /// </summary>
    /// <param name="before">Moves of the week that have counted already.</param>
    /// <param name="total">All of them.</param>
    public static RankChange AfterMoves(
        LeaderboardLeagueAttributes league,
        int rank,
        int before,
        int total,
        IRandomService random
    )
    {
        var left = Math.Max(1, Draw(league.MinMaxMoveToLeagueUp, random) - before);
        var step = (rank - (float)LeagueUp) / left;
        var (change, loss) = (0f, 0);
        var isOvertaken =
            league.FakeDecreaseFrequency > 0 && total % league.FakeDecreaseFrequency == 0;
        for (var move = before; move < total; move++)
        {
            var lost = isOvertaken ? Draw(league.MinMaxFakeDecreaseAmountPerMove, random) : 0;
            loss += lost;
            change += step + lost;
        }
        return new((int)Math.Round((double)change), loss);
    }

    /// <summary>In the last league, which leads nowhere, won and lost levels count too.</summary>
    public static RankChange InLastLeague(
        OssweekEndlessLeagueAttribute league,
        int moves,
        int levelsWon,
        int levelsLost,
        IRandomService random
    )
    {
        return new(
            Sum(levelsWon, league.MinMaxRankIncreasePerLevelComplete)
                + Sum(moves, league.MinMaxRankIncreasePerMove),
            Sum(levelsLost, league.MinMaxRankDecreasePerLevelFail)
        );

        int Sum(int times, Vector2Int range)
        {
            var sum = 0;
            for (var i = 0; i < times; i++)
                sum += Draw(range, random);
            return sum;
        }
    }

    /// <summary>Nobody there is always the first, nor the last for long.</summary>
    public static int KeepInLastLeague(int rank, IRandomService random)
    {
        var best = random.Int(1, 50);
        var worst = random.Int(985, 1004);
        return rank < best ? best : Math.Min(rank, Math.Min(worst, Last));
    }

    static int Draw(Vector2Int range, IRandomService random) => random.Int(range.X, range.Y);
}
