using Tormel.Game.Blocks.Rules;

namespace Tormel.Library.Levels;

/// <summary>How a <see cref="PeelingLevelGenerator"/> chooses among all the levels that can be won.</summary>
public sealed record PeelingStyle
{
    /// <summary>
    /// How many blocks it compares before it takes the one with the most others in its way: 1 makes easy piles,
    /// 20 makes tight ones.
    /// </summary>
    public int Choices { get; init; } = 4;

    /// <summary>
    /// The directions a cell should leave in, a bit for each of <see cref="BlockService.Directions"/>. A block's
    /// colour shows its direction, so this paints the pile.
    /// </summary>
    public Func<Vector3Int, int> WantedWays { get; init; } = _ => PeelingLevelGenerator.AllWays;

    /// <summary>Directions that will do where none of the wanted ones can be had.</summary>
    public Func<Vector3Int, int> SpareWays { get; init; } = _ => PeelingLevelGenerator.AllWays;

    /// <summary>Makes the next free block hard to find; null leaves that to chance.</summary>
    public SearchStyle? Search { get; init; }

    /// <summary>How often the pile should have to be turned, as far as the shape allows it.</summary>
    public int Turns { get; init; }

    /// <summary>Blocks of several cells to put in, as far as there is room.</summary>
    public IReadOnlyList<BlockType> BigBlocks { get; init; } = [];
}
