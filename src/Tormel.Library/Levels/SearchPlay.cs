using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>
/// What a player has to search for. Any free block may go first, so finding the next one is the whole puzzle.
/// </summary>
/// <param name="Looks">Blocks that seem free to check until one really is, on average over all taps.</param>
/// <param name="InSight">Free blocks in sight at a tap.</param>
/// <param name="ThinShare">Share of the taps at which at most two free ones are in sight.</param>
/// <param name="Lures">Blocks in sight at a tap that seem free and aren't: something stands further away.</param>
/// <param name="Turns">How often the pile has to be turned, in whatever order the player taps.</param>
/// <param name="RowShare">Share of the blocks right behind one that leaves the same way: tap, tap, tap.</param>
/// <param name="WrongTaps">Taps on blocks that couldn't leave, for each game.</param>
public sealed record SearchPlay(
    float Looks,
    float InSight,
    float ThinShare,
    float Lures,
    int Turns,
    float RowShare,
    IReadOnlyList<int> WrongTaps
)
{
    /// <summary>Looks along a block's whole way and misses one lure in five.</summary>
    public const float Careful = 0.2f;

    /// <summary>Plays beside something else, and misses one in three.</summary>
    public const float Casual = 1 / 3f;

    /// <summary>Hurries, and misses every second one.</summary>
    public const float Hurried = 0.5f;

    /// <summary>Looks a single cell ahead.</summary>
    public const float Hasty = 1;

    /// <summary>Measures a level that can be won, as the average of some games.</summary>
    /// <param name="overlooks">How often the player misses a lure, from 0 to 1.</param>
    public static SearchPlay Of(
        IReadOnlyList<BlockData> blocks,
        float overlooks = Careful,
        int games = 8
    )
    {
        var players = new PaperPlayer[games];
        for (var i = 0; i < games; i++)
        {
            players[i] = new(blocks, overlooks, seed: i);
            players[i].Play();
        }
        var taps = (float)games * blocks.Count;
        return new(
            players.Sum(player => player.Looks) / taps,
            players.Sum(player => player.FreeInSight) / taps,
            players.Sum(player => player.ThinTaps) / taps,
            players.Sum(player => player.LuresInSight) / taps,
            players[0].Turns,
            ShareInRows(blocks),
            Array.ConvertAll(players, player => player.WrongTaps)
        );
    }

    /// <summary>Share of the games that this player loses.</summary>
    /// <param name="spare">Wrong taps that the level allows.</param>
    public static float ShareOfLost(
        IReadOnlyList<BlockData> blocks,
        float overlooks,
        int spare,
        int games
    ) => (float)Of(blocks, overlooks, games).WrongTaps.Count(wrong => wrong > spare) / games;

    static float ShareInRows(IReadOnlyList<BlockData> blocks)
    {
        var pile = new Pile(blocks);
        var inRows = Enumerable
            .Range(0, blocks.Count)
            .Count(block =>
                pile.FindNext(block) is >= 0 and var next && pile.WayOf(next) == pile.WayOf(block)
            );
        return (float)inRows / blocks.Count;
    }
}
