using System.Globalization;
using Tormel.Game.Blocks.Levels.Flow;
using Tormel.Game.Blocks.Rules;
using Tormel.Game.Features.Progression.Moves;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>What a designer asks of a level.</summary>
/// <param name="Name">The path under which the game loads the level.</param>
/// <param name="Shape">Name of the shape's file, with variations: "heart+crossed".</param>
/// <param name="Search">How hard the next free block is to find; null for levels that go by their free blocks.</param>
/// <param name="FreeShare">Share of the blocks that can leave at the start: the fewer, the harder.</param>
/// <param name="Turns">How often the pile has to be turned; null where it doesn't matter.</param>
/// <param name="BigBlocks">Blocks of several cells to build in.</param>
/// <param name="Mixed">Whether blocks leave in all directions, whatever colours the shape has.</param>
/// <param name="ForDrill">Whether the drill is explained here, on a block at a place of its own.</param>
/// <param name="Rules">How many of a rule's blocks or things the level has, by the rule's word.</param>
sealed record LevelRecipe(
    string Name,
    string Shape,
    SearchWish? Search,
    float FreeShare,
    int? Turns,
    IReadOnlyList<BlockType> BigBlocks,
    bool Mixed,
    bool ForDrill,
    bool DrawnByHand,
    IReadOnlyDictionary<string, int> Rules,
    int Seed
)
{
    /// <summary>The level's number in its row, from 1.</summary>
    public int Number =>
        int.Parse(Name[(Name.LastIndexOf('_') + 1)..], CultureInfo.InvariantCulture);

    public int Count(string rule) => Rules.GetValueOrDefault(rule);

    /// <summary>From here on the moves are a real limit.</summary>
    public bool HasFewMoves => LevelService.GetLevelDifficulty(Number - 1) > 1;

    /// <summary>Wrong taps that the main track's moves allow; each costs two.</summary>
    public int CountSpareTaps(int blocks) =>
        (MovesOnTheMainTrackService.CalculateMoves(Number - 1, blocks) - blocks) / 2;
}

/// <summary>What a level should feel like, in the measures of <see cref="SearchPlay"/>.</summary>
/// <param name="FreeAtStart">The least number of small blocks that can leave at the start, for rules that need a choice.</param>
sealed record SearchWish(float Looks, float InSight, int FreeAtStart);
