using Tormel.Game.League.Week;
using Tormel.Game.Ui.Flags;

namespace Tormel.Game.League.Rivals;

/// <summary>A player who doesn't exist.</summary>
public readonly record struct Rival(string Name, string Flag);

/// <summary>
/// The others in the player's league. They are the same ones in the same order for the whole week, so that whoever was
/// overtaken can be found again below.
/// </summary>
public sealed class LeagueRivals
{
    readonly int seed;
    readonly Rival?[] rivals = new Rival?[LeagueRanks.Last];

    public LeagueRivals(DateTime week, LeaderboardLeagueType league) =>
        seed = (int)(week.Date.Ticks / TimeSpan.TicksPerDay) * 8 + (int)league;

    /// <param name="place">Among themselves, from 1.</param>
    public Rival this[int place] => rivals[place.Mod(rivals.Length)] ??= Make(place);

    /// <summary>Who stands on a rank while the player has another one.</summary>
    public Rival At(int rank, int playerRank) => this[rank < playerRank ? rank : rank - 1];

    /// <summary>
    /// Moves of somebody on a rank: evenly more than the player's towards the top, and fewer towards the end.
    /// </summary>
    public static int MovesAt(int rank, int playerRank, int playerMoves, int movesToTheTop)
    {
        if (rank == playerRank)
            return playerMoves;
        if (rank > playerRank)
            return playerMoves
                * (LeagueRanks.Last + 1 - rank)
                / (LeagueRanks.Last + 1 - playerRank);
        var ahead = Math.Max(movesToTheTop - playerMoves, playerRank);
        return playerMoves + ahead * (playerRank - rank) / playerRank + 1;
    }

    Rival Make(int place)
    {
        var random = new RandomService(unchecked(seed * 7919 + place));
        return new(
            LeaderboardNameGenerator.GetName(random),
            FlagGenerator.GetRandomCountryFlag(random)
        );
    }
}
