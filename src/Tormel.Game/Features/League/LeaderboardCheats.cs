/*
 * Lets a developer read and change the player's league, rank and total of moves. Everything goes
 * straight to the components of the game context, so whatever reacts to them sees a cheat like any
 * other change.
 */
using Tormel.Game.Base.Developer;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League;

public sealed class LeaderboardCheats : ICorvaneDebugOption
{
    static GameContext Game => Contexts.sharedInstance.game;

    public LeaderboardLeagueType League
    {
        get => Game.hasLeaderboardCurrentLeague ? Game.leaderboardCurrentLeague.Value : default;
        set => Game.ReplaceLeaderboardCurrentLeague(value);
    }

    public int Rank
    {
        // 999 is shown while there is no rank.
        get => Game.hasLeaderboardCurrentRank ? Game.leaderboardCurrentRank.Value : 999;
        set => Game.ReplaceLeaderboardCurrentRank(value);
    }

    /// <summary>One place short of the next league.</summary>
    public void AlmostLeagueUp() => Rank = LeagueRanks.LeagueUp + 1;

    public void Add10Moves() => Add(10);

    public void Add50Moves() => Add(50);

    public void OutputRank() => Log.Info($"Current Rank: {Rank}");

    /// <summary>
    /// Adds to the present total, which has to be set already.
    /// </summary>
    static void Add(int moves) =>
        Game.ReplaceLeaderboardTotalMoveAmount(Game.leaderboardTotalMoveAmount.Value + moves);
}
