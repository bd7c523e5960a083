using Tormel.Engine.Maths;
using Tormel.Game.Blocks.Levels.Layouts;
using Tormel.Game.Blocks.Levels.Solving;
using Tormel.Game.Blocks.Rules;
using Tormel.LevelMaker.Shapes;
using Tormel.Library.Levels;

namespace Tormel.LevelMaker;

/// <summary>
/// Makes a level in which the next free block has to be searched for: takes the best of many piles, then turns single
/// blocks around as long as that makes it better.
/// </summary>
sealed class PuzzleMaker(Shape shape, LevelRecipe recipe, SearchWish wish)
{
    const int Piles = 200;
    const int Changes = 2000;
    const int Games = 4;

    // After so many that aren't good the last one has to do.
    const int MostDrafts = 6;
    const int ManyGames = 100;
    const float MostLost = 0.37f;
    const float MostOffLooks = 0.2f;
    const float MostInAnyRows = 0.34f;
    const float MostInSight = 6.3f;

    // Of the wrong taps that the moves allow, a careful player needs at most so many.
    const float CarefulTaps = 0.7f;

    // One who looks a single cell ahead needs more than all, on levels that are hard enough for it. Who looks half as well
    // as one should needs half as many: with these numbers that player loses one game in four at most.
    const float HastyTaps = 1.2f;
    const float HastyTapsWithFewMoves = 1.78f;
    const float MostHastyTaps = 1.85f;
    const float HasteLosesFrom = 2.2f;

    const int MostTurns = 6;

    // More colours than that in the wrong place, and nobody knows what the pile shows.
    const float MostWrongColors = 0.15f;

    // A row of levels in two colours each looks like one and the same heap.
    const float MostInTwoHues = 0.56f;

    // Above the second values a level would be no puzzle.
    const float MostInRows = 0.2f;
    const float FarTooManyInRows = 0.32f;
    const float FarTooManyInSight = 5.8f;

    // An easy level has the room to be a good picture.
    const float EasyInSight = 4.5f;
    const float HardInSight = 4.3f;

    static readonly float[] opens = [3, 4, 6, 8, 12, 18, 30];
    static readonly float[] lures = [0, 0.4f, 0.8f, 1.2f];
    static readonly float[] paints = [0.5f, 1, 2, 4];
    static readonly int[] turns = [0, 1, 2, 4];

    readonly RandomService random = new(recipe.Seed + recipe.Number * 1000);

    public BlockData[] Make()
    {
        for (var draft = 1; ; draft++)
            if (MakeDraft() is var blocks && (draft == MostDrafts || IsGood(blocks)))
                return blocks;
    }

    /// <summary>What a score from a few games can miss.</summary>
    bool IsGood(BlockData[] blocks)
    {
        var play = SearchPlay.Of(blocks);
        var spare = recipe.CountSpareTaps(blocks.Length);
        return MathF.Abs(play.Looks - wish.Looks) < MostOffLooks * wish.Looks
            && play.RowShare < MostInAnyRows
            && play.InSight < MostInSight
            && SearchPlay.ShareOfLost(blocks, SearchPlay.Hurried, spare, ManyGames) < MostLost;
    }

    BlockData[] MakeDraft()
    {
        var cells = shape.Cells.Keys.ToArray();
        BlockData[] best = [];
        var least = float.MaxValue;
        for (var i = 0; i < Piles; i++)
            Keep(new PeelingLevelGenerator(random, CreateStyle()).Generate(cells).Blocks);
        for (var i = 0; i < Changes; i++)
            if (ChangeOne(best) is { } changed)
                Keep(changed);
        return best;

        void Keep(BlockData[] blocks)
        {
            var score = Score(blocks, least);
            if (score >= least)
                return;
            best = blocks;
            least = score;
        }
    }

    PeelingStyle CreateStyle() =>
        new()
        {
            Choices = 30,
            Turns = random.Element(turns),
            WantedWays = cell => shape.Cells[cell],
            SpareWays = shape.SpareWaysOf,
            BigBlocks = recipe.BigBlocks,
            Search = new(
                random.Element(opens),
                wish.FreeAtStart == 0 ? 0 : wish.FreeAtStart + 2,
                random.Element(lures),
                random.Element(paints)
            ),
        };

    /// <summary>Lets a block leave another way; null when the level can't be won like that.</summary>
    BlockData[]? ChangeOne(BlockData[] blocks)
    {
        // Rather one that spoils the picture than any.
        var i = random.Int(blocks.Length);
        for (var looks = 0; looks < 8 && Painting.HowWrong(shape, blocks[i]) == 0; looks++)
            i = random.Int(blocks.Length);
        if (blocks[i].BlockType != BlockType.Fwd1X1)
            return null;
        var way = random.Int(BlockService.Directions.Length);
        for (var looks = 0; looks < 4 && (shape.Cells[blocks[i].Position] >> way & 1) == 0; looks++)
            way = random.Int(BlockService.Directions.Length);
        var changed = blocks.ToArray();
        changed[i] = LevelText.SmallBlock(blocks[i].Position, way);
        return changed[i].Equals(blocks[i]) || !Solver.CanEmpty(changed) ? null : changed;
    }

    /// <summary>How far a level is from what was asked for; at least <paramref name="least"/> when it is no better.</summary>
    float Score(BlockData[] blocks, float least)
    {
        var wrongColors = Painting.ShareOfWrong(shape, blocks);
        var score =
            0.3f
                * (
                    recipe.BigBlocks.Count
                    - blocks.Count(block => block.BlockType != BlockType.Fwd1X1)
                )
            + (wish.InSight > EasyInSight ? 12 : 6) * wrongColors
            + 20 * MathF.Max(0, wrongColors - MostWrongColors)
            + 3 * Painting.Monotony(shape, blocks)
            + 6 * MathF.Max(0, Painting.ShareOfTwoHues(blocks) - MostInTwoHues)
            + 0.5f * MathF.Max(0, wish.FreeAtStart - CountFree(blocks));
        if (score >= least)
            return score;
        var play = SearchPlay.Of(blocks, games: Games);
        var spare = recipe.CountSpareTaps(blocks.Length);
        score +=
            2 * MathF.Abs(play.Looks - wish.Looks)
            + 0.6f * MathF.Abs(play.InSight - wish.InSight)
            + 2 * MathF.Max(0, play.InSight - MathF.Max(FarTooManyInSight, wish.InSight))
            + 3 * MathF.Max(0, play.RowShare - MostInRows)
            + 10 * MathF.Max(0, play.RowShare - FarTooManyInRows)
            + 2 * MathF.Max(0, play.WrongTaps.Max() - CarefulTaps * spare)
            + 0.25f * MathF.Max(0, (wish.InSight < HardInSight ? 3 : 1) - play.Turns)
            + 0.2f * MathF.Max(0, play.Turns - MostTurns);
        if (score >= least)
            return score;
        var hasty = (float)SearchPlay.Of(blocks, SearchPlay.Hasty, Games).WrongTaps.Average();
        var fewest =
            recipe.HasFewMoves ? HastyTapsWithFewMoves
            : wish.Looks < HasteLosesFrom ? 0
            : HastyTaps;
        return score
            + 4 * MathF.Max(0, fewest - hasty / spare)
            + 8 * MathF.Max(0, hasty / spare - MostHastyTaps);
    }

    static int CountFree(BlockData[] blocks)
    {
        var pile = new Pile(blocks);
        return Enumerable
            .Range(0, blocks.Length)
            .Count(block => blocks[block].BlockType == BlockType.Fwd1X1 && pile.CanLeave(block));
    }
}
