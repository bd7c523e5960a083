using Tormel.Game.Base.Ui.Flags;
using Tormel.Game.Features.League.Week;

namespace Tormel.Game.Features.League.Rivals;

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
    /// Moves of somebody on a rank: ever more towards the top, where a few play all day, and fewer towards the end.
    /// </summary>
    public static int MovesAt(int rank, int playerRank, int playerMoves, int movesToTheTop)
    {
        if (rank == playerRank)
            return playerMoves;
        // Nobody is ahead by the same number as the next one.
        var uneven = 0.8f * (rank * 0.618f % 1 - 0.5f);
        var end = LeagueRanks.Last + 1;
        if (rank > playerRank)
            return (int)(playerMoves * (end - rank + uneven) / (end - playerRank));
        var best = Math.Max(2 * movesToTheTop, playerMoves + playerMoves / 4);
        var share = (playerRank - rank + uneven) / playerRank;
        share = 0.5f * share + 0.5f * MathF.Pow(share, 22);
        return playerMoves + Math.Max(1, (int)((best - playerMoves) * share));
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
